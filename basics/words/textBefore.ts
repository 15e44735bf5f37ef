/** The text up to where a mark stands first; all of it without one. */
export function textBefore(text: string, mark: string): string {
  const end = text.indexOf(mark)
  return end < 0 ? text : text.slice(0, end)
}
