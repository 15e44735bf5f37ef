/*
 * Puts each unsent prompt of a design back into the editor's global state, for providers and quick
 * actions alike, then listens to the same key so that later changes reach the stored drafts.
 */
import { ActionRegistry, ProviderRegistry } from 'ai-plugins/core'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { DraftMap } from 'renderer/interface'

const drafts = new DraftMap('brisel.unsentPrompts', (kept) => typeof kept === 'string')

/** What the person has written for AI stands there again in the next window. */
export function keepPrompts(trelvo: TrelvoEditorSDK, designId: string): void {
  const { experimental } = trelvo.ui
  const providers = ProviderRegistry.of(trelvo).getAll()
  const asked = [...providers.map(({ provider }) => provider), ...ActionRegistry.of(trelvo).getBy({ type: 'quick' })]
  for (const { id } of asked) {
    const key = `${id}.prompt`
    const place = `${designId} ${key}`
    const draft = drafts.get(place)
    // A text that the state already holds wins over the draft.
    if (draft !== undefined && !experimental.hasGlobalStateValue(key)) experimental.setGlobalStateValue(key, draft)
    experimental.onGlobalStateChanged(key, (text) => {
      // An emptied prompt takes its draft away.
      if (typeof text === 'string' && text) drafts.set(place, text)
      else drafts.delete(place)
    })
  }
}
