/** Whether one letter is missing, doubled or too many, or two have changed places. */
export function isSlipOf(word: string, typed: string): boolean {
  const [short, long] = word.length < typed.length ? [word, typed] : [typed, word]
  const at = [...short].findIndex((letter, index) => letter !== long[index])
  const from = at < 0 ? short.length : at
  if (long.length === short.length + 1) return long.slice(from + 1) === short.slice(from)
  const swapped = `${short.slice(0, from)}${short[from + 1]}${short[from]}${short.slice(from + 2)}`
  return long.length === short.length && at >= 0 && swapped === long
}
