/** The result is not sanitized, so never pass text that a user has entered. */
export async function markdownToHtml(text: string): Promise<string> {
  const { marked } = await import('marked');
  return marked.parse(text, { async: false });
}
