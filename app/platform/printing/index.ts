/** Hands a page, written as HTML, to the device's printing, where it can be kept as a PDF file. */
export { printPage, sharePage } from './printing';
