export type PaxType = 'ADULT' | 'CHILD' | 'INFANT';
