import type { TrelvoEngine } from 'editor-kit'
import { reapplyListingCaptions } from './captions'
import { applyPhoneMockup, phoneMockupOf } from './phoneMockup'

/** Shows a loaded listing in its language and with its phones, for whatever device its pages are. */
export function reapplyListingState(engine: TrelvoEngine): void {
  reapplyListingCaptions(engine)
  for (const page of engine.scene.getPages()) applyPhoneMockup(engine, page, phoneMockupOf(engine, page))
}
