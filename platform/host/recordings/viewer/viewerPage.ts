import { readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { clockTime } from 'basics/words'
import { shellVariables, type ThemeName } from 'configurations'
import { viewerScriptPath } from '../../server/access/isViewerRequest'
import { dataAddressOf } from '../../server/files/dataAddress'
import { escaped } from '../../server/pages/withRun'
import type { StoredDesign } from '../../store/records'
import { viewerStyles } from './viewerStyles'
import { type ShownStep, type ShownTurn, viewerTurns } from './viewerTurns'

/** What the page's script is to know: it stands in the page as data. */
export interface ViewerData {
  readonly turns: readonly ShownTurn[]
}

/**
 * What the agent did for a design, as a page for a frame without an origin. The window says the theme and the milestones, and
 * hears what is chosen. `served` gives the address under which the browser reaches a picture.
 */
export function viewerPage(design: StoredDesign, served: (address: string) => string): string {
  const turns = viewerTurns(design)
  const data = JSON.stringify({ turns } satisfies ViewerData).replace(/</g, '\\u003c')
  const content = turns.length > 0 ? turns.map((turn) => turnSection(turn, served)).join('') : nothingYet
  // The window looks for exactly this beginning when it sets the theme.
  return `<html lang="en"><head><meta charset="utf-8"><title>Agent viewer</title><style>${typeface()}${themes}${viewerStyles}</style></head><body>${content}<footer>The agent is scripted, so no model ran. Tokens are counted from the letters that one would have read and written.</footer><script type="application/json" id="viewer-data">${data}</script><script src="${viewerScriptPath}"></script></body></html>`
}

const nothingYet = '<p class="nothing">The agent has not worked on this design yet.</p>'

/** The frame can't fetch fonts, so it brings the window's own. */
function typeface(): string {
  font ??= dataAddressOf(fontPath, readFileSync(fontPath))
  return `@font-face{font-family:Inter;font-weight:100 900;src:url(${font})}`
}

const fontPath = createRequire(import.meta.url).resolve(
  '@fontsource-variable/inter/files/inter-latin-opsz-normal.woff2',
)
let font: string | undefined

const variablesOf = (theme: ThemeName) =>
  Object.entries(shellVariables(theme))
    .map(([name, value]) => `${name}:${value}`)
    .join(';')

const themes = `:root{${variablesOf('light')}}:root[data-theme="dark"]{${variablesOf('dark')}}`

function turnSection({ turn, asked, ms, steps }: ShownTurn, served: (address: string) => string): string {
  const segments = steps
    .map(({ cat, ms: length }, index) => `<i data-kind="${cat}" data-index="${index}" style="flex-grow:${length}"></i>`)
    .join('')
  const rows = steps.map((step, index) => stepRow(step, index, served)).join('')
  return `<section data-turn="${turn}"><header><h2>Turn ${turn}</h2><span>${steps.length} steps · ${clockTime(ms)}</span></header>${asked ? `<blockquote>${escaped(asked)}</blockquote>` : ''}<div class="line"><div class="milestones"></div><div class="segments" aria-hidden="true">${segments}</div></div><ol>${rows}</ol></section>`
}

function stepRow(
  { cat, label, at, ms, pictures }: ShownStep,
  index: number,
  served: (address: string) => string,
): string {
  const shown = pictures.map((address) => `<img src="${escaped(served(address))}" alt="" loading="lazy">`).join('')
  return `<li><button type="button" data-index="${index}" data-kind="${cat}"><time>${clockTime(at)}</time><b></b><span>${escaped(label)}</span>${shown && `<span class="pictures">${shown}</span>`}<small>${duration(ms)}</small></button></li>`
}

/** As the window writes it. */
const duration = (ms: number) => `${ms < 1000 ? (ms / 1000).toFixed(1) : Math.round(ms / 1000)} s`
