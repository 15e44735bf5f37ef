const colors = [
  '#00D8A4',
  '#2BD409',
  '#335FFF',
  '#33BBFF',
  '#8A5A2D',
  '#9933FF',
  '#FF3333',
  '#FF33DD',
  '#FF7433',
  '#FFD333',
]

/** The first letters of a name's first two words, or the first two of its only one. */
export function initialsOf(name: string): string {
  const words = name.split(' ').filter(Boolean)
  const letters = words.length > 1 ? words.slice(0, 2).map(firstLetters(1)) : words.map(firstLetters(2))
  return letters.join('')
}

// By characters, since a letter may be more than one unit of the text.
const firstLetters = (count: number) => (word: string) => [...word].slice(0, count).join('')

/** Always the same colour for the same text. */
export function avatarColor(text: string): string | undefined {
  // The codes written one after another make a number whose last digit is that of the last code.
  return text ? colors[text.charCodeAt(text.length - 1) % colors.length] : undefined
}

const deepColors = new Set<string | undefined>(['#335FFF', '#8A5A2D', '#9933FF'])

/** What can be read on such a colour. */
export const initialsColor = (background: string | undefined): string =>
  `var(--ozm-static-contrast-${deepColors.has(background) ? 'white' : 'black'})`
