/** For a call whose whole answer is a list: some servers write null for an empty one. */
export const orEmpty = async <Row>(call: Promise<Row[] | null | undefined>): Promise<Row[]> => (await call) ?? [];
