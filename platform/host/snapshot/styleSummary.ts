/*
 * Condenses a style into its entry for lists: logo, colors, open problems and a hash of its
 * document. The result is remembered for each record, so sorting and hashing are done once as long
 * as the record stays the same.
 */
import { createHash } from 'node:crypto'
import type { StyleDocument, StyleLogo, StyleSummary } from 'renderer/bridge'
import { logoOnPaper } from 'renderer/style/document'
import type { StoredStyle } from '../store/records'
import { derived } from './derived'

/** A style in lists, worked out from its document. */
export const styleSummaryOf = derived(
  ({ id, name, pack, createdAt, updatedAt, document }: StoredStyle): StyleSummary => {
    const logo = document.logo.logos.find(({ primary }) => primary) ?? document.logo.logos[0]
    // A style without colors, fonts and logo shows 0 problems, yet it is neither ready nor valid.
    // Its gaps count from the first content on.
    const isStarted = document.swatches.length > 0 || document.fonts.length > 0 || logo !== undefined
    const problems = problemsOf(document)
    // The snapshot is the first 16 hex digits of the hash over the document's JSON. A change of
    // name, pack or times outside the document leaves it as it is.
    return {
      id,
      name,
      logo: logo && logoInList(logo),
      swatches: mainColorsFirst(document),
      pack,
      problems: isStarted ? problems : 0,
      ready: isStarted && problems === 0,
      level: isStarted ? 'valid' : 'invalid',
      createdAt,
      updatedAt,
      snapshot: createHash('sha256').update(JSON.stringify(document)).digest('hex').slice(0, 16),
    }
  },
)

function logoInList(logo: StyleLogo): StyleSummary['logo'] {
  const { takesText, plate } = logoOnPaper(logo)
  return { file: logo.file, mono: logo.mono && takesText, ink: logo.ink, plate }
}

const tiers = ['main', 'supporting', 'accent', 'available']

/**
 * Ranks by the first scheme: the key color of a main family gets 0, its other colors 0.5, a
 * supporting key 1, and a color in no family 4.
 */
function mainColorsFirst({ swatches, colorUse, schemes }: StyleDocument): string[] {
  const families = colorUse[schemes[0]?.id ?? 'light'] ?? []
  const tierOf = (id: string) => {
    const family = families.find(({ colors }) => colors.includes(id))
    return family ? tiers.indexOf(family.tier) + (family.key === id ? 0 : 0.5) : tiers.length
  }
  // filter makes a new array, so sorting doesn't touch the record's own. Equal ranks keep the
  // document's order, and of swatches with the same hex the first stays.
  const ordered = swatches.filter(({ status }) => !status).sort((a, b) => tierOf(a.id) - tierOf(b.id))
  return [...new Set(ordered.map(({ hex }) => hex))]
}

/** What the person still has to settle: fonts that nothing stands in for, and parts that no source named. */
const problemsOf = ({ missingFonts, gaps }: StyleDocument) =>
  missingFonts.filter(({ state }) => state === 'missing').length + gaps.length
