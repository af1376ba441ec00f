/** Contains one of `json`, `text`, `html` and `file`. */
export interface ApiResponse {
  status?: number;
  headers?: Record<string, string>;
  json?: unknown;
  text?: string;
  html?: string;
  dropsConnection?: boolean;
  file?: { type: string; bytes: Uint8Array };
}

export const json = (value: unknown, status = 200): ApiResponse => ({ json: value, status });
export const htmlResponse = (html: string, status = 200): ApiResponse => ({ html, status });
export const emptyResponse = (): ApiResponse => ({ status: 200, text: '' });
/**
 * Redirects after a form was submitted, so that reloading the next page does not submit it again.
 */
export const redirectTo = (location: string): ApiResponse => ({
  status: 303,
  headers: { location },
  text: '',
});

type Actionable = 'ABORT' | 'FIX' | 'RETRY' | 'CONTINUE' | 'REDIRECT';

export class ApiError extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    message: string,
    readonly actionable: Actionable = 'FIX',
    readonly isFatal = false,
  ) {
    super(message);
  }

  toErrorDocument() {
    return {
      _meta: { class: 'Error' },
      code: this.code,
      errorCode: this.code,
      msg: this.message,
      actionable: this.actionable,
      isFatal: this.isFatal,
      extraInfo: { debugging_stuff_here: this.message },
    };
  }
}

/** When the app receives this code, it signs the member in again and repeats the request. */
export const sessionExpiredError = () =>
  new ApiError(401, '27531301', 'The session has expired.', 'FIX');
