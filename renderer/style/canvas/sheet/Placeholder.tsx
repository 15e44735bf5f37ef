import { logoNotFound } from '../logo/StyleLogoImage'
import { unitCalc } from '../texts/detailCss'
import { useSheet } from './SheetContext'

const missing = {
  logo: logoNotFound,
  typography: 'No fonts in this style yet.',
  imagery: 'No imagery in this style yet.',
  colors: 'No colors in this style yet.',
} as const

interface PlaceholderProps {
  readonly part: keyof typeof missing
  /** Times the body text. */
  readonly ratio?: number
  readonly lines?: number
}

/** Stands where a part of the style is still missing: as something that comes, or with a word about it. */
export function Placeholder({ part, ratio = 1, lines = 1 }: PlaceholderProps) {
  const { extracting } = useSheet()
  if (!extracting) return <p className="sc-missing">{missing[part]}</p>
  const width = part === 'logo' ? unitCalc(7) : undefined
  return <div className="sc-shimmer" style={{ height: unitCalc(ratio * 1.3 * lines), width }} aria-hidden="true" />
}
