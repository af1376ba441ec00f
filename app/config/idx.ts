/**
 * Walks from `root` along `accessor`. Where a link of the walk is missing, answers the kind of
 * emptiness that was met: null for null, undefined for undefined.
 */
export function idx<Root, Value>(
  root: Root,
  accessor: (root: DeepRequired<Root>) => Value,
): Value | null | undefined {
  try {
    return accessor(root as DeepRequired<Root>);
  } catch (error) {
    if (!(error instanceof TypeError)) throw error;
    return emptyLinkIn(error.message);
  }
}

/** The engines name the empty value that could not be read: "… of null", "null is not an object". */
const emptyLinkIn = (message: string): null | undefined =>
  /\bnull\b/.test(message.replace(/'[^']*'|"[^"]*"/g, '')) ? null : undefined;

/** The same shape with every link present, so that an accessor can be written as one plain walk. */
export type DeepRequired<T> = T extends (...args: never[]) => unknown
  ? T
  : T extends object
    ? { [Key in keyof T]-?: DeepRequired<NonNullable<T[Key]>> }
    : NonNullable<T>;
