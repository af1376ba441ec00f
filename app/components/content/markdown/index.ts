export { default as Markdown, type MarkdownNode } from './Markdown';
