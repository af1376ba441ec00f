export { default, default as Markdown, type MarkdownPiece, type MarkdownProps } from './Markdown';
