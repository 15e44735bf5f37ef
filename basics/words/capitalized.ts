/** The text with its first letter as a capital. */
export function capitalized(text: string): string {
  const [first = ''] = text
  const upper = first.toUpperCase()
  // A letter such as ß has no capital of its own.
  return [...upper].length > 1 ? text : upper + text.slice(first.length)
}
