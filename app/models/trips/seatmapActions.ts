/** What the seat step of a leg offers (`seatSelectionType`). */
const SEATMAP_ACTIONS = {
  SHOW_SEATMAP: 'SHOW_SEATMAP',
  HIDE_SEATMAP: 'HIDE_SEATMAP',
  BUY_BACK: 'BUY_BACK',
} as const;

export default SEATMAP_ACTIONS;
