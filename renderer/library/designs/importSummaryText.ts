/*
 * Puts the counts of an import into one text; what came in is told even at zero, failed and
 * skipped files only above it.
 */
import type { ImportResult } from 'renderer/bridge'
import { countLabel } from 'renderer/rules'

/** What an import of the earlier workspace came to. */
export function importSummaryText({ designs, styles, assets, failed, skipped }: ImportResult): string {
  // With 1 skipped it reads “1 stays … it could”, with 2 “2 stay … they could”.
  const [stay, it] = skipped === 1 ? ['stays', 'it'] : ['stay', 'they']
  return [
    `Imported ${countLabel(designs, 'design')}, ${countLabel(styles, 'style')} and ${countLabel(assets, 'asset')}.`,
    failed > 0 && `${failed} could not be imported.`,
    skipped > 0 && `${skipped} ${stay} in your earlier workspace: ${it} could not be imported.`,
  ]
    .filter(Boolean)
    .join(' ')
}
