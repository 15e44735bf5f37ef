/** Sheets of paper in millimetres, by the names under which they are offered. */
export const papers = {
  'din-a2': [420, 594],
  'din-a3': [297, 420],
  'din-a4': [210, 297],
  'din-a5': [148, 210],
  'din-a6': [105, 148],
  flyer: [99, 210],
  postcard: [148, 105],
} as const satisfies Readonly<Record<string, readonly [width: number, height: number]>>
