/*
 * Hands a typeface to `choose` and keeps what can be shown meanwhile: the family on its way and
 * the last failure, which the next attempt clears.
 */
import { messageOf } from 'basics/words'
import { useState } from 'react'
import type { CatalogueFont } from 'renderer/bridge'
import type { FontsService } from '../../panel/fontsService'
import type { FontVariant } from './FontVariantLabel'

/** Brings typefaces of the catalogue into the style, one at a time. */
export function useFontAdding(choose: FontsService['choose'] | undefined) {
  /** The family on its way. */
  const [adding, setAdding] = useState<string | null>(null)
  const [failure, setFailure] = useState<{ readonly family: string; readonly message: string } | null>(null)
  const add = async (font: Pick<CatalogueFont, 'family'>, variant?: FontVariant) => {
    if (!choose) return
    setAdding(font.family)
    setFailure(null)
    try {
      await choose({ ...font, ...variant })
    } catch (error) {
      // Kept with its family, so that the message can stand at the right row. The error ends here:
      // `add` resolves even when `choose` fails.
      setFailure({ family: font.family, message: messageOf(error) })
    } finally {
      setAdding(null)
    }
  }
  return { adding, failure, add }
}
