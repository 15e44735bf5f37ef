import type { StyleDocument } from 'renderer/bridge'
import { withLogoFacts } from './logoEdits'
import { withFontFacts } from './textStyles'

/** What a style says of its own typefaces and logos, as it is now: a scheme or a font may have come since. */
export const withFacts = (document: StyleDocument): StyleDocument => withLogoFacts(withFontFacts(document))
