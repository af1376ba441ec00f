import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { deserialize, serialize } from './serialize';

const WRITE_DELAY_MS = 300;

/** One file that holds what people did. It is written beside the requests, and whole or not at all. */
export class StateFile {
  private timer?: NodeJS.Timeout;
  private written = '';

  constructor(
    private readonly path: string,
    private readonly takeSnapshot: () => unknown,
  ) {}

  /** Something may have changed. */
  scheduleWrite() {
    this.timer ??= setTimeout(() => this.write(), WRITE_DELAY_MS);
  }

  /** Writes what is still to write. */
  close() {
    if (this.timer) this.write();
  }

  write() {
    clearTimeout(this.timer);
    this.timer = undefined;
    const unfinished = `${this.path}.${process.pid}`;
    try {
      const text = serialize(this.takeSnapshot());
      if (text === this.written) return;
      mkdirSync(dirname(this.path), { recursive: true });
      writeFileSync(unfinished, text, { mode: 0o600 });
      renameSync(unfinished, this.path);
      this.written = text;
    } catch (error) {
      console.error(`The local airline cannot keep its trips: ${(error as Error).message}`);
    }
  }
}

/** What the file holds. One that cannot be read is kept aside, for whoever can mend it. */
export function readStateFile(path: string): unknown {
  if (!existsSync(path)) return undefined;
  try {
    return deserialize(readFileSync(path, 'utf8'));
  } catch {
    const aside = `${path}.unreadable`;
    console.error(
      `The local airline begins afresh: it cannot read its file, and keeps it as ${aside}`,
    );
    renameSync(path, aside);
    return undefined;
  }
}
