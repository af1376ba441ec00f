/** Both create a PDF file from HTML. Browsers open their print dialog, which can save PDF files. */
export { savePdf, sharePdf } from './printing';
