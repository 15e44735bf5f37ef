/** Pictures of the bath house by the sea, in its own colours. */

import { svg } from './drawings'

/**
 * Tidewater in sampleStyles.ts writes out the same six values, `mid` as its Tide 400 and `night`
 * as its ink. Nothing links the two lists, so a colour has to change in both.
 */
const deep = '#17616b'
const mid = '#4f9da3'
const foam = '#bfe0dc'
const sun = '#f2a03d'
const sand = '#f6f1e7'
const night = '#0e2b3a'

/**
 * Rows count from 0 and are joined without a separator, ready to stand inside the markup. In the
 * low sun's bars, row 0 is 380 wide from x 590 and row 6 is 116 wide from x 722, so both stay
 * centred on 780, where the sun is. Sizes shrink with the row, so a higher count can turn a width
 * negative: there, row 9 would be -16 wide.
 */
const rows = (count: number, draw: (row: number) => string) =>
  Array.from({ length: count }, (_, row) => draw(row)).join('')

/** The sun stands low over the water and lies in it as bars. */
const lowSun = svg(
  1200,
  900,
  `<defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${deep}"/><stop offset=".62" stop-color="${foam}"/><stop offset="1" stop-color="${sand}"/></linearGradient></defs>
<path fill="url(#sky)" d="M0 0h1200v560H0z"/><circle cx="780" cy="520" r="150" fill="${sun}"/><path fill="${deep}" d="M0 560h1200v340H0z"/>
${rows(7, (row) => `<rect x="${780 - 190 + row * 22}" y="${584 + row * 38}" width="${380 - row * 44}" height="${16 - row}" rx="8" fill="${sun}" opacity="${1 - row * 0.1}"/>`)}
${rows(5, (row) => `<rect x="${60 + row * 70}" y="${620 + row * 52}" width="${210 - row * 16}" height="6" rx="3" fill="${mid}"/>`)}`,
)

/** A float from above, and the rings that it draws. */
const float = svg(
  900,
  1200,
  `<path fill="${mid}" d="M0 0h900v1200H0z"/><g fill="none" stroke="${foam}">${rows(
    7,
    (row) =>
      `<circle cx="450" cy="640" r="${250 + row * 95}" stroke-width="${22 - row * 3}" opacity="${0.85 - row * 0.11}"/>`,
  )}</g>
<ellipse cx="490" cy="690" rx="176" ry="170" fill="${night}" opacity=".28"/><circle cx="450" cy="640" r="170" fill="${sand}"/><path fill="${sun}" d="M450 470a170 170 0 0 1 170 170h-100a70 70 0 0 0-70-70zM450 810a170 170 0 0 1-170-170h100a70 70 0 0 0 70 70z"/><circle cx="450" cy="640" r="70" fill="${mid}"/>`,
)

/**
 * From the bottom of the pile up: index 0 lies at y 852 and index 5 at 432, with 4 units between
 * towels, and odd ones sit 14 further right. Sand alone gets an outline.
 */
const towelColors = [sand, sun, foam, deep, sand, mid]

/** Folded towels in the last light. */
const towels = svg(
  900,
  1200,
  `<path fill="#cfe6e0" d="M0 0h900v1200H0z"/><path fill="#e2d6be" d="M0 930h900v270H0z"/><path fill="${night}" opacity=".16" d="M660 930l240 90v-70L700 900z"/>
${towelColors
  .map(
    (color, index) =>
      `<rect x="${200 + (index % 2) * 14}" y="${852 - index * 84}" width="486" height="80" rx="38" fill="${color}" stroke="#e2d6be" stroke-width="${color === sand ? 3 : 0}"/><rect x="${560 + (index % 2) * 14}" y="${852 - index * 84}" width="22" height="80" fill="${night}" opacity=".12"/>`,
  )
  .join('')}`,
)

/** Steps into the sea, half of them under water. */
const steps = svg(
  900,
  1200,
  `<path fill="#1d5468" d="M0 0h900v1200H0z"/><circle cx="660" cy="250" r="96" fill="${sun}"/>${rows(
    6,
    (row) =>
      `<path fill="${row < 3 ? sand : mid}" opacity="${row < 3 ? 1 - row * 0.1 : 0.8 - (row - 3) * 0.2}" d="M${row * 70} ${470 + row * 122}h${620 - row * 20}v84H${row * 70}z"/>`,
  )}<path fill="${deep}" opacity=".55" d="M0 800q112-34 225 0t225 0 225 0 225 0v400H0z"/>`,
)

/**
 * The order counts, since Tidewater numbers its images by their place here. It takes both its
 * image list and its drawings from this list, so a new entry reaches both.
 */
export const bathHousePictures: readonly {
  /**
   * Path inside the style's folder; it must be unique, as it becomes a key of the style's
   * drawings.
   */
  readonly file: string
  readonly drawing: string
  readonly role: 'hero' | 'other'
}[] = [
  { file: 'images/low-sun.svg', drawing: lowSun, role: 'hero' },
  { file: 'images/float.svg', drawing: float, role: 'other' },
  { file: 'images/steps.svg', drawing: steps, role: 'other' },
  { file: 'images/towels.svg', drawing: towels, role: 'other' },
]
