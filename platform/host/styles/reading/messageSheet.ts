import { shippedTypefaces } from 'platform/content'

const namedColour = /(?:(\p{L}{3,30})[\s:]+)?(#(?:[\da-f]{6}|[\da-f]{3}))(?![\da-z])/giu
const noName = /^(?:colou?rs?|farben?|hex|and|und|with|mit|the|its?|is|ist|are|sind|main|primary|secondary|accent)$/i

/** What a message says about colours and typefaces, as a style sheet: "sand #f2e8d5, headlines in Fraunces". */
export function messageSheet(text: string): string {
  const colours = [...text.matchAll(namedColour)].map(
    ([, word = '', hex]) => `${word && !noName.test(word) ? `--${word}` : 'color'}: ${hex};`,
  )
  const families = shippedTypefaces
    .map(({ name }) => ({ name, place: text.search(new RegExp(`\\b${name}\\b`)) }))
    .filter(({ place }) => place >= 0)
    .sort((a, b) => a.place - b.place)
    .map(({ name }) => `font-family: ${name};`)
  return [...colours, ...families].join('\n')
}
