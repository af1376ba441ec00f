interface Subscriber<T> {
  id: number;
  onNext: (value: T) => void;
  onError?: (error: unknown) => void;
  onCompleted?: (completed: true) => void;
}

interface Subscription {
  unsubscribe: () => void;
}

/**
 * Lets concurrent callers share one request: they subscribe, and the first caller publishes its
 * result or error once. Empty values (null, "", 0, false) are not published.
 */
export class Subject<T> {
  private subscribers: Subscriber<T>[] = [];
  private isCompleted = false;
  private lastId = Date.now();

  subscribe = (
    onNext: (value: T) => void,
    onError?: (error: unknown) => void,
    onCompleted?: (completed: true) => void,
  ): Subscription => {
    if (typeof onNext !== 'function') throw new Error('You must provide a callback');
    const id = ++this.lastId;
    this.subscribers = [...this.subscribers, { id, onNext, onError, onCompleted }];
    return {
      unsubscribe: () => {
        this.subscribers = this.subscribers.filter((subscriber) => subscriber.id !== id);
      },
    };
  };

  next = (value: T): void => {
    if (this.isCompleted || !value) return;
    this.subscribers.forEach(({ onNext }) => onNext(value));
  };

  error = (error: unknown): void => {
    if (this.isCompleted || !error) return;
    this.subscribers.forEach(({ onError }) => onError?.(error));
  };

  complete = (): void => {
    if (this.isCompleted) return;
    this.isCompleted = true;
    this.subscribers.forEach(({ onCompleted }) => onCompleted?.(true));
  };
}
