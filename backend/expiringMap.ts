import { DAY } from './network/clock';

interface Entry<Value> {
  value: Value;
  endsAt: number;
}

export class ExpiringMap<Value> {
  private readonly entries = new Map<string, Entry<Value>>();

  constructor(
    private readonly now: () => Date,
    private readonly lifetime = DAY,
  ) {}

  get(key: string): Value | undefined {
    this.deleteExpired();
    return this.entries.get(key)?.value;
  }

  set(key: string, value: Value, endsAt = this.now().getTime() + this.lifetime) {
    this.deleteExpired();
    this.entries.delete(key);
    this.entries.set(key, { value, endsAt });
  }

  all(): [key: string, entry: Entry<Value>][] {
    this.deleteExpired();
    return [...this.entries];
  }

  delete(key: string) {
    this.entries.delete(key);
  }

  /**
   * Entries expire in the order in which they were set, so this stops at the first one that is
   * still valid.
   */
  private deleteExpired() {
    const now = this.now().getTime();
    for (const [key, { endsAt }] of this.entries) {
      if (endsAt > now) return;
      this.entries.delete(key);
    }
  }
}
