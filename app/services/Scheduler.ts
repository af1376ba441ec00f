import { AppState } from 'react-native';

import { getDeviceTime } from '#/platform/clock';

/** Platforms run a timer of more than this many milliseconds at once. */
const MAX_TIMEOUT_MS = 2 ** 31 - 1;

/** A piece of work that is done once, at its moment or as soon as the app is open again after it. */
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
    const left = Math.max(1, this.due - getDeviceTime());
    this.timer = setTimeout(
      () => {
        this.timer = undefined;
        if (left > MAX_TIMEOUT_MS) this.resume();
        else this.finish();
      },
      Math.min(left, MAX_TIMEOUT_MS),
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

/** Work for later. Under one key there is one task: a new one takes the former one's place. */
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

  /** Answers whether the task was still to be done. */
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
