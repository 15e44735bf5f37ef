import type { AssetProperty, ResultAsset } from 'editor-kit/module'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { useUIEventEmit } from 'editor-kit/ui/frame'
import { useMemo } from 'react'

export const propertyLabelKey = (path: string) => `property.${path.replaceAll('/', '.')}` as const

/** Calls that come while an answer is on its way share the next one, which alone can know of what they did. */
function shareAnswers<Value>(ask: () => Promise<Value>): () => Promise<Value> {
  let running: Promise<Value> | undefined
  let next: Promise<Value> | undefined
  const start = () => {
    const own = ask().finally(() => {
      if (running === own) running = undefined
    })
    running = own
    return own
  }
  const startNext = () => {
    next = undefined
    return start()
  }
  return () => {
    if (!running) return start()
    next ??= running.then(startNext, startNext)
    return next
  }
}

/** Sets properties of an asset by way of its source, and reads what that made of them. */
export function useAssetProperties(asset: ResultAsset) {
  const { asset: sources } = useEditorEngine()
  const emit = useUIEventEmit()
  const sourceId = asset.context?.sourceId ?? ''
  const fetchProperties = useMemo(
    () => shareAnswers(async () => (await sources.fetchAsset(sourceId, asset.id))?.payload?.properties ?? []),
    [sources, sourceId, asset.id],
  )
  return {
    apply: (property: AssetProperty, value: unknown) => sources.applyProperty(sourceId, asset, { ...property, value }),
    read: async (path: string): Promise<unknown> =>
      (await fetchProperties()).find(({ property }) => property === path)?.value,
    /** Makes an undo step of what was set. */
    tell: (event: 'action.property.update' | 'action.property.reset') =>
      emit(event, { assetContext: { sourceId, asset } }),
  }
}
