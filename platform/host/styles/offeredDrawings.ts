import type { StyleDocument } from 'renderer/bridge'

/** The icons that every style offers for its buttons, filled on a grid of 24. */
export const offeredIcons: StyleDocument['ctaIcons'] = [
  { id: 'arrow', label: 'Arrow', path: 'M13 5l7 7-7 7-1.4-1.4 4.6-4.6H4v-2h12.2l-4.6-4.6z' },
  { id: 'link', label: 'Arrow up', path: 'M7 5h12v12h-2V8.4L6.4 19 5 17.6 15.6 7H7z' },
  { id: 'chevron', label: 'Chevron', path: 'M9.4 5l7 7-7 7L8 17.6l5.6-5.6L8 6.4z' },
  { id: 'plus', label: 'Plus', path: 'M11 4h2v7h7v2h-7v7h-2v-7H4v-2h7z' },
  { id: 'play', label: 'Play', path: 'M8 5l11 7-11 7z' },
  {
    id: 'download',
    label: 'Download',
    path: 'M11 4h2v8.2l3.3-3.3 1.4 1.4L12 16l-5.7-5.7 1.4-1.4 3.3 3.3zM5 18h14v2H5z',
  },
].map((icon) => ({ ...icon, evenOdd: false }))

const strokeBox = { width: 200, height: 24 }

/** The strokes that every style offers for words under a marker, each stretched under its word. The first one is the usual one. */
export const offeredStrokes: StyleDocument['strokes'] = [
  { id: 'brush', label: 'Brush', path: 'M2 9C50 3 130 1 198 5C200 10 199 17 194 20C140 18 70 24 5 21C0 18 0 13 2 9Z' },
  { id: 'felt', label: 'Felt pen', path: 'M4 4C60 1 140 3 197 2C200 9 198 16 195 22C130 20 60 24 3 21C0 15 1 9 4 4Z' },
  { id: 'round', label: 'Round', path: 'M6 1H194C202 1 202 23 194 23H6C-2 23-2 1 6 1Z' },
  {
    id: 'wave',
    label: 'Wave',
    path: 'M1 11C18 1 34 1 51 9S84 17 101 9S134 1 151 9S184 17 199 7V15C184 25 168 25 151 17S118 9 101 17S68 25 51 17S18 9 1 19Z',
  },
  {
    id: 'double',
    label: 'Two lines',
    path: 'M2 6C60 1 140 1 198 4C198 7 197 8 196 9C140 7 60 7 4 11ZM8 17C70 13 130 13 188 15C188 18 187 19 186 20C130 19 70 19 10 22Z',
  },
].map((stroke) => ({ ...strokeBox, ...stroke }))
