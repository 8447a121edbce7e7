type Fields<Answer> = Partial<NonNullable<Answer>>;

/** For a write that the server may answer with nothing: it is done all the same. */
export const answered = async <Answer>(write: Promise<Answer>): Promise<Fields<Answer>> =>
  (await write) ?? ({} as Fields<Answer>);
