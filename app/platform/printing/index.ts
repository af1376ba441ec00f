/** Shares a page, written as HTML, as a PDF file; a browser offers its printing instead. */
export { sharePage } from './printing';
