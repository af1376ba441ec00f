import { AppState } from 'react-native';

import { getDeviceTime } from '#/platform/clock';

/** Timers with a longer delay would run immediately, on all platforms. */
const MAX_TIMEOUT_MS = 2 ** 31 - 1;

/** Runs a function once, when it is due or as soon as the app is open again after that. */
class Task {
  private timer?: ReturnType<typeof setTimeout>;
  private readonly due: number;

  constructor(
    delay: number,
    private run: (() => void) | undefined,
    readonly hash: string | null,
    private readonly onEnd: (task: Task) => void,
  ) {
    this.due = getDeviceTime() + Math.max(1, delay);
    this.resume();
  }

  resume(): void {
    if (this.timer !== undefined || !this.run) return;
    const remaining = Math.max(1, this.due - getDeviceTime());
    this.timer = setTimeout(
      () => {
        this.timer = undefined;
        if (remaining > MAX_TIMEOUT_MS) this.resume();
        else this.finish();
      },
      Math.min(remaining, MAX_TIMEOUT_MS),
    );
  }

  pause(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
  }

  destruct(): void {
    this.pause();
    this.run = undefined;
  }

  private finish(): void {
    const { run } = this;
    this.run = undefined;
    try {
      run?.();
    } catch (error) {
      console.warn('Scheduled work has failed', error);
    }
    this.onEnd(this);
  }
}

/** Runs functions later. A new task replaces the one with the same hash. */
export class Scheduler {
  private static instance?: Scheduler;
  private tasks: Task[] = [];

  static getInstance(): Scheduler {
    Scheduler.instance ??= new Scheduler();
    return Scheduler.instance;
  }

  private constructor() {
    AppState.addEventListener('change', (state) => {
      if (state === 'active') this.tasks.forEach((task) => task.resume());
      if (state === 'background') this.tasks.forEach((task) => task.pause());
    });
  }

  add(delay: number, run: () => void, hash: string | null = null): Task {
    if (hash) this.removeByHash(hash);
    const task = new Task(delay, run, hash, (ended) => this.remove(ended));
    this.tasks.push(task);
    return task;
  }

  findByHash(hash: string): Task | undefined {
    return this.tasks.find((task) => task.hash === hash);
  }

  remove(task: Task): boolean {
    if (!this.tasks.includes(task)) return false;
    task.destruct();
    this.tasks = this.tasks.filter((other) => other !== task);
    return true;
  }

  removeByHash(hash: string): boolean {
    const task = this.findByHash(hash);
    return task !== undefined && this.remove(task);
  }

  removeAll(): void {
    this.tasks.forEach((task) => task.destruct());
    this.tasks = [];
  }
}
