import { addStyleSheet } from '#/platform/addStyleSheet';
import { isMotionReduced } from '#/platform/motion';

const DURATION_MS = 280;

// The animations use only `transform` and `opacity`, which need no new layout. Hidden layers skip
// layout and painting, but keep their scroll positions. They get no inherited styles: the browser
// would have to compute the styles of their whole content again when they reappear. The same is
// true for `data-press-blocked`, which blocks presses during an animation.
// The browser's focus ring is a dark line inside a light one. It is drawn inside selected options,
// so that one of the lines is visible on any background.
// Browsers scroll `overflow: hidden` when something outside it gets the focus, such as a button that
// is sliding out. The whole screen would stay shifted. Older browsers don't know `clip`.
const CSS = `
:is([role=radio],[role=tab],[aria-current]):focus-visible{outline-offset:-3px}
.nv-layers,.nv-layer,.nv-pane{position:absolute;inset:0;display:flex;flex-direction:column;
overflow:hidden;overflow:clip}
.nv-layer{outline:none;contain:layout style}
.nv-layer[data-hidden],.nv-pane[data-hidden]{content-visibility:hidden;clip-path:inset(50%)}
.nv-layer[data-press-blocked]::after{content:"";position:absolute;inset:0;z-index:1}
@supports not (content-visibility:hidden){.nv-layer[data-hidden],.nv-pane[data-hidden]{visibility:hidden}}
.nv-layer[data-move]{animation:${DURATION_MS}ms cubic-bezier(.2,.8,.2,1) both}
.nv-layer[data-move=push]{animation-name:nv-push;box-shadow:-8px 0 24px rgba(12,31,63,.12)}
.nv-layer[data-move=pop]{animation-name:nv-pop;box-shadow:-8px 0 24px rgba(12,31,63,.12)}
.nv-layer[data-move=recede]{animation-name:nv-recede}
.nv-layer[data-move=return]{animation-name:nv-return}
.nv-layer[data-move=rise]{animation-name:nv-rise}
.nv-layer[data-move=sink]{animation-name:nv-sink}
.nv-layer[data-move=show]{animation-name:nv-show}
.nv-layer[data-move=hide]{animation-name:nv-hide}
@keyframes nv-push{from{transform:translateX(100%)}}
@keyframes nv-pop{to{transform:translateX(100%)}}
@keyframes nv-recede{to{transform:translateX(-25%)}}
@keyframes nv-return{from{transform:translateX(-25%)}}
@keyframes nv-rise{from{transform:translateY(100%)}}
@keyframes nv-sink{to{transform:translateY(100%)}}
@keyframes nv-show{from{opacity:0}}
@keyframes nv-hide{to{opacity:0}}
.nv-menu{position:absolute;inset:0;overflow:hidden;visibility:hidden;transition:visibility ${DURATION_MS}ms}
.nv-menu[data-open]{visibility:visible}
.nv-menu-ground{position:absolute;inset:0;background:rgba(8,23,48,.5);opacity:0;transition:opacity ${DURATION_MS}ms}
.nv-menu-panel{position:absolute;top:0;bottom:0;right:0;display:flex;flex-direction:column;outline:none;
transform:translateX(100%);transition:transform ${DURATION_MS}ms cubic-bezier(.2,.8,.2,1)}
.nv-menu[data-open] .nv-menu-ground{opacity:1;animation:nv-show ${DURATION_MS}ms}
.nv-menu[data-open] .nv-menu-panel{transform:none;transition:none;animation:nv-push ${DURATION_MS}ms cubic-bezier(.2,.8,.2,1)}
@media (prefers-reduced-motion:reduce){
.nv-layer[data-move],.nv-menu *{animation:none!important}.nv-menu,.nv-menu>*{transition:none!important}}`;

export const addHostStyles = (): void => addStyleSheet('nv-host', CSS);

export const motionDuration = (): number => (isMotionReduced() ? 0 : DURATION_MS);
