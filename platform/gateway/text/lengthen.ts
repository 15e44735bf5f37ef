/** The longest that fits is taken first. */
const additions = [
  'Made with care, down to the smallest detail.',
  'There is more to discover than meets the eye.',
  'Take your time and enjoy every moment.',
  'For everyone who expects a little more.',
  'See for yourself what is new.',
  'Come and take a closer look.',
  'It is worth it.',
]

/** Adds up to half as much again. A few words are explained, and an empty text gets a sentence. */
export function lengthen(text: string): string {
  const whole = text.trim()
  if (!whole) return 'A fresh idea, ready to grow.'
  const begun = `${whole.replace(/[.!?…]$/, '')}${/[.!?…]$/.exec(whole)?.[0] ?? '.'}`
  if (whole.split(/\s+/).length < 4) return `${begun} ${additions[whole.length % 4]} ${additions[5]}`
  let longer = begun
  for (const sentence of additions) if (longer.length + sentence.length < whole.length * 1.5) longer += ` ${sentence}`
  return longer
}
