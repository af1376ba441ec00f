/**
 * Imitates a file system in memory: File and Directory objects hold only paths, and share this map
 * from path to text. Tests can inspect or change it directly.
 */
export const files = new Map<string, string>();

export const Paths = { document: 'document', cache: 'cache' };

export class Directory {
  readonly path: string;
  /**
   * Folders are only prefixes of paths, so they need no creation.
   */
  readonly exists = true;

  constructor(...parts: string[]) {
    this.path = parts.join('/');
  }

  list(): File[] {
    // The slash keeps a folder named storage from listing files of storage2.
    const inside = `${this.path}/`;
    return [...files.keys()]
      .filter((path) => path.startsWith(inside))
      .map((path) => new File(this, path.slice(inside.length)));
  }
}

export class File {
  private readonly path: string;

  constructor(
    folder: Directory | string,
    readonly name: string,
  ) {
    this.path = `${typeof folder === 'string' ? folder : folder.path}/${name}`;
  }

  get exists(): boolean {
    return files.has(this.path);
  }

  create(): void {
    this.write('');
  }

  write(text: string): void {
    files.set(this.path, text);
  }

  async text(): Promise<string> {
    return files.get(this.path)!;
  }

  delete(): void {
    files.delete(this.path);
  }
}
