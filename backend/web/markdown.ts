/** Writes the airline's own texts as HTML. Never give it what people typed. */
export async function markdownToHtml(text: string): Promise<string> {
  const { marked } = await import('marked');
  return marked.parse(text, { async: false });
}
