/** More photos of one return are not taken. */
export const MAX_RETURN_PHOTOS = 6;
