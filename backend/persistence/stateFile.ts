import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { deserialize, serialize } from './serialize';

const WRITE_DELAY_MS = 300;

/** Writes to a temporary file first, so that the state file is always complete. */
export class StateFile {
  private timer?: NodeJS.Timeout;
  private written = '';

  constructor(
    private readonly path: string,
    private readonly takeSnapshot: () => unknown,
  ) {}

  scheduleWrite() {
    this.timer ??= setTimeout(() => this.write(), WRITE_DELAY_MS);
  }

  close() {
    if (this.timer) this.write();
  }

  write() {
    clearTimeout(this.timer);
    this.timer = undefined;
    const temporaryPath = `${this.path}.${process.pid}`;
    try {
      const text = serialize(this.takeSnapshot());
      if (text === this.written) return;
      mkdirSync(dirname(this.path), { recursive: true });
      writeFileSync(temporaryPath, text, { mode: 0o600 });
      renameSync(temporaryPath, this.path);
      this.written = text;
    } catch (error) {
      console.error(`The local airline cannot keep its trips: ${(error as Error).message}`);
    }
  }
}

/**
 * Returns undefined if the file is missing or cannot be read. An unreadable file is renamed, so
 * that it can be repaired.
 */
export function readStateFile(path: string): unknown {
  if (!existsSync(path)) return undefined;
  try {
    return deserialize(readFileSync(path, 'utf8'));
  } catch {
    const backupPath = `${path}.unreadable`;
    console.error(
      `The local airline begins afresh: it cannot read its file, and keeps it as ${backupPath}`,
    );
    renameSync(path, backupPath);
    return undefined;
  }
}
