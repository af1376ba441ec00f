/** Both make a PDF file of a page that is written as HTML. A browser offers its printing, which keeps such files. */
export { savePdf, sharePdf } from './printing';
