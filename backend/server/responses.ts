/** What a handler answers: a JSON value by default, or a page, a text or a file. */
export interface ApiResponse {
  status?: number;
  headers?: Record<string, string>;
  json?: unknown;
  text?: string;
  html?: string;
  /** The connection ends without an answer. */
  dropsConnection?: boolean;
  file?: { type: string; bytes: Uint8Array };
}

export const json = (value: unknown, status = 200): ApiResponse => ({ json: value, status });
export const page = (html: string, status = 200): ApiResponse => ({ html, status });
export const png = (bytes: Uint8Array): ApiResponse => ({ file: { type: 'image/png', bytes } });
export const nothing = (): ApiResponse => ({ status: 200, text: '' });
/** Sends whoever has sent a form on to another page, so that reloading it sends no form. */
export const redirectTo = (location: string): ApiResponse => ({
  status: 303,
  headers: { location },
  text: '',
});

type Actionable = 'ABORT' | 'FIX' | 'RETRY' | 'CONTINUE' | 'REDIRECT';

/** A refused request. The server writes it as the API's error document. */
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

  document() {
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

/** The app signs the member in again, and repeats the request. */
export const sessionExpiredError = () =>
  new ApiError(401, '27531301', 'The session has expired.', 'FIX');
