/** By subject: settles when its last work has ended. */
const last = new Map<string | null | undefined, Promise<void>>();

/** Does one work on a subject after the other: where two requests overtook each other on the way, the older one would stay. */
export const runExclusive = <Answer>(
  subject: string | null | undefined,
  work: () => Promise<Answer>,
): Promise<Answer> => {
  const answer = (last.get(subject) ?? Promise.resolve()).then(work);
  const end = () => undefined;
  last.set(subject, answer.then(end, end));
  return answer;
};
