import { DAY } from '../network/clock';

/** Holds what is needed again soon, for a day if nothing else is said. */
export class ShortMemory<Value> {
  private readonly entries = new Map<string, { value: Value; endsAt: number }>();

  constructor(
    private readonly now: () => Date,
    private readonly lifetime = DAY,
  ) {}

  get(key: string): Value | undefined {
    this.forget();
    return this.entries.get(key)?.value;
  }

  set(key: string, value: Value) {
    this.forget();
    this.entries.delete(key);
    this.entries.set(key, { value, endsAt: this.now().getTime() + this.lifetime });
  }

  delete(key: string) {
    this.entries.delete(key);
  }

  /** The oldest stand first. */
  private forget() {
    const now = this.now().getTime();
    for (const [key, { endsAt }] of this.entries) {
      if (endsAt > now) return;
      this.entries.delete(key);
    }
  }
}
