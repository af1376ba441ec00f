import { keyMirror } from '#/models/base/keyMirror';

const SEATMAP_ACTIONS = keyMirror('SHOW_SEATMAP', 'HIDE_SEATMAP', 'BUY_BACK');

export default SEATMAP_ACTIONS;
