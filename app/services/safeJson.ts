import { isDocumentNumber } from '#/models/forms/secretFields';

const SECRET =
  /password|token|secret|security|^cv[cv]\d?$|ccnumber|card(number|code|id)|authorization|credential|passport|visa|expiry/i;

/**
 * Writes JSON for logs and reports. Hides fields that may contain secrets, and replaces circular
 * references by a text.
 */
export function toSafeJson(value: unknown): string {
  const path: object[] = [];
  try {
    return (
      JSON.stringify(value, function (this: object, key, field: unknown) {
        if (field && (SECRET.test(key) || isDocumentNumber(key, this))) return '***';
        if (typeof field === 'bigint') return String(field);
        if (typeof field !== 'object' || field === null) return field;
        while (path.length > 0 && path.at(-1) !== this) path.pop();
        if (path.includes(field)) return '(itself)';
        path.push(field);
        return field;
      }) ?? String(value)
    );
  } catch {
    return '(unreadable)';
  }
}
