/*
 * Draws the mascot from rows of letters, as SVG paths with one path for each colour. mascot() lays
 * a face over the body, has runs() turn each letter's squares into path data and returns a
 * component. The three exported images share the body and differ in face, the last one also in
 * colours.
 */
import type { SVGProps } from 'react'

/** A letter is a square of its colour, a point is none. */
type Pixels = readonly string[]

/**
 * Every row of the body and of the faces has to be this long, as the view box is built from it.
 */
const width = 19

const body: Pixels = [
  '.........a.........',
  '........aaa........',
  '.........a.........',
  '.........s.........',
  '.........s.........',
  '......bbbbbbb......',
  '....bbbbbbbbbbb....',
  '...bbbbbbbbbbbbb...',
  '..bbbbbbbbbbbbbbb..',
  '..bbbbbbbbbbbbbbb..',
  '..bbbbbbbbbbbbbbb..',
  '..bbbbbbbbbbbbbbb..',
  '..bbbbbbbbbbbbbbb..',
  '..bbbbbbbbbbbbbbb..',
  'b.bbbbbbbbbbbbbbb.b',
  'b.bbbbbbbbbbbbbbb.b',
  'bbbbbbbbbbbbbbbbbbb',
  '.bbbbbbbbbbbbbbbbb.',
  '..bbbbbbbbbbbbbbb..',
  '..sbbbbbbbbbbbbbs..',
  '..ssbbbbbbbbbbbss..',
  '...sssssssssssss...',
  '....sssssssssss....',
  '.....ss.....ss.....',
  '.....ss.....ss.....',
  '....sss.....sss....',
]

/** Faces lie on the body from this row on. */
const faceTop = 8

/**
 * Ten rows each, so with faceTop at 8 they cover rows 8 to 17 of the body. A point lets the body
 * show through.
 */
const faces = {
  idle: [
    '......wwwwwww......',
    '.....wwwwwwwww.....',
    '.....wwwwpppww.....',
    '.....wwwwpppww.....',
    '.....wwwwpppww.....',
    '.....wwwwwwwww.....',
    '......wwwwwww......',
    '...................',
    '......k.....k......',
    '.......kkkkk.......',
  ],
  hover: [
    '......kk...........',
    '........kk.........',
    '..........kk.......',
    '............k......',
    '..........kk.......',
    '........kk.........',
    '......kk...........',
    '...................',
    '......kkkkkkk......',
    '.......kwwwk.......',
  ],
  pissed: [
    '....kk.......kk....',
    '.....kkk...kkk.....',
    '.....wwkkkkkww.....',
    '.....wwwpppwww.....',
    '.....wwwpppwww.....',
    '.....wwwwwwwww.....',
    '......wwwwwww......',
    '...................',
    '.......kkkkk.......',
    '......k.....k......',
  ],
} satisfies Record<string, Pixels>

/**
 * A letter is drawn only if it has an entry here. p and k look alike but stay separate, because
 * the path of p gets the class "eye".
 */
const calm = { a: '#ffc93d', b: '#4c63f0', s: '#3346b8', w: 'currentColor', p: '#161a38', k: '#161a38' }
const angry = { ...calm, b: '#f0603a', s: '#b83c22' }

/** The squares of one colour, as a path of its rows' runs. */
function runs(pixels: Pixels, letter: string): string {
  return pixels
    .flatMap((row, y) =>
      Array.from(row.matchAll(new RegExp(`${letter}+`, 'g')), ({ 0: run, index }) => {
        // One closed rectangle for each run, one unit high: the idle mouth, kkkkk from column 7 in
        // row 17, becomes "M7 17h5v1h-5z".
        return `M${index} ${y}h${run.length}v1h-${run.length}z`
      }),
    )
    .join('')
}

const mascot = (face: Pixels, colors: Readonly<Record<string, string>>) => {
  const pixels = body.map((row, y) =>
    Array.from(row, (letter, x) => {
      // Undefined above and below the face, where the body's letter stays.
      const over = face[y - faceTop]?.[x]
      return over === undefined || over === '.' ? letter : over
    }).join(''),
  )
  const shapes = Object.entries(colors).map(([letter, fill]) => (
    <path key={letter} className={letter === 'p' ? 'eye' : undefined} fill={fill} d={runs(pixels, letter)} />
  ))
  // Paths are worked out once, when mascot() is called; a render just places them. The attributes
  // come last, so a caller can override the size.
  return (attributes: SVGProps<SVGSVGElement>) => (
    <svg
      aria-hidden="true"
      width={45}
      height={62}
      viewBox={`0 0 ${width} ${body.length}`}
      shapeRendering="crispEdges"
      {...attributes}
    >
      {shapes}
    </svg>
  )
}

export const TobbleIdleImage = mascot(faces.idle, calm)
export const TobbleHoverImage = mascot(faces.hover, calm)
export const TobblePissedImage = mascot(faces.pissed, angry)
