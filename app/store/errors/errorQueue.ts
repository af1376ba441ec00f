import { PageNames } from '#/config/pageNames';
import { Navigation } from '#/platform/navigation';
import { ErrorHandlerActionTypes, type ReportedError } from '#/reducers/errorHandler';

type Dispatch = (action: { type: string; payload?: ReportedError }) => unknown;

export const setCurrentError = (payload: ReportedError) => ({
  type: ErrorHandlerActionTypes.SET_CURRENT_ERROR,
  payload,
});

export const showCurrentError = () => ({ type: ErrorHandlerActionTypes.SHOW_CURRENT_ERROR });
export const hideCurrentError = () => ({ type: ErrorHandlerActionTypes.HIDE_CURRENT_ERROR });

export const resetErrors = () => ({ type: ErrorHandlerActionTypes.RESET_ERRORS });

export class ErrorHandlerQueue {
  private static instance?: ErrorHandlerQueue;

  private storage: ReportedError[] = [];
  private processing = false;

  static getInstance(): ErrorHandlerQueue {
    return (ErrorHandlerQueue.instance ??= new ErrorHandlerQueue());
  }

  enqueue(error: ReportedError): void {
    this.storage.push(error);
  }

  dequeue(): ReportedError | undefined {
    return this.storage.shift();
  }

  size(): number {
    return this.storage.length;
  }

  isProcessing(): boolean {
    return this.processing;
  }

  processQueue<Result>(callback: (error: ReportedError) => Result): Result | false {
    if (this.processing) return false;
    const error = this.dequeue();
    if (!error) return false;
    this.processing = true;
    return callback(error);
  }

  stopProcessQueue(): void {
    this.processing = false;
  }
}

const showOverlay = (error: ReportedError, showNext: () => void, onPressClose?: () => void) =>
  Navigation.showOverlay({
    component: {
      name: PageNames.ERROR_HANDLER,
      passProps: { error, actions: [showNext], onPressClose },
    },
  });

/**
 * Shows an error over all screens, after those reported before it. Returns false if it has to wait;
 * `onClose` is then never called.
 */
export const addError =
  ({ errorMessage, errorCode, onClose }: ReportedError & { onClose?: () => void }) =>
  (dispatch: Dispatch): unknown => {
    const queue = ErrorHandlerQueue.getInstance();

    const showNext = () => {
      const next = queue.dequeue();
      if (next) {
        dispatch(setCurrentError(next));
        void showOverlay(next, showNext);
      } else {
        dispatch(resetErrors());
        queue.stopProcessQueue();
      }
    };

    queue.enqueue({ errorMessage, errorCode });
    return queue.processQueue((error) => {
      void showOverlay(error, showNext, onClose);
      return dispatch(setCurrentError(error));
    });
  };
