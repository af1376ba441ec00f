export { default as Markdown, type MarkdownPiece } from './Markdown';
