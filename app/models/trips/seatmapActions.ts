import { keyMirror } from '#/models/base/keyMirror';

/** What the seat step of a leg offers (`seatSelectionType`). */
const SEATMAP_ACTIONS = keyMirror('SHOW_SEATMAP', 'HIDE_SEATMAP', 'BUY_BACK');

export default SEATMAP_ACTIONS;
