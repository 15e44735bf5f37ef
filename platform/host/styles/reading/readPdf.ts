/** The words of a PDF, line by line; none where it has pictures alone or can't be read. */
export async function readPdf(content: Uint8Array): Promise<string> {
  const { extractText, getDocumentProxy } = await import('unpdf')
  try {
    // It would tell the console of everything that it mends.
    const pdf = await getDocumentProxy(content, { verbosity: 0 })
    return (await extractText(pdf, { mergePages: true })).text
  } catch {
    return ''
  }
}
