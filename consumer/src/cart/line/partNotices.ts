export const PART_CHECK_NOTICE = 'Check the part number or size. Ask the seller if you are not sure.';

export const PART_RECEIVE_NOTICE = 'Check that you received the right part before giving out your 4 numbers.';
