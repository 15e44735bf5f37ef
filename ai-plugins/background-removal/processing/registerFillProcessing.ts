import type { BlockId } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { FillProcessingStateStore } from './FillProcessingStateStore'

interface FillProcessing {
  readonly pluginId: string
  /** Runs until the block has its new picture, or doesn't need it any more. */
  readonly process: (block: BlockId, store: FillProcessingStateStore) => Promise<void>
}

export const fillProcessingFeature = (pluginId: string) => `${pluginId}.fillProcessing.feature`

/** Begins a run for each block that asks for one, and keeps the records true while blocks are copied, changed and undone. */
export function registerFillProcessing(
  { engine, feature, ui }: EditorObject,
  { pluginId, process }: FillProcessing,
): { readonly featureId: string; readonly store: FillProcessingStateStore } {
  const { block: blocks } = engine
  const store = new FillProcessingStateStore(engine, pluginId)
  const featureId = fillProcessingFeature(pluginId)
  feature.set(featureId, enableFillProcessingFeature)

  engine.event.subscribe([], (events) => {
    for (const { type, block } of events) {
      if (type === 'Destroyed' || !store.hasData(block)) continue
      if (type === 'Created') {
        if (store.isDuplicate(block)) store.fixDuplicate(block)
      } else follow(block)
    }
  })

  // A picture may have been on its way when it was asked for.
  blocks.onStateChanged([], (changed) => {
    for (const block of changed) if (store.hasData(block)) follow(block)
  })

  function follow(block: BlockId): void {
    switch (store.get(block).status) {
      case 'PENDING':
        if (
          !store.running.has(block) &&
          feature.isEnabled(featureId, { engine }) &&
          blocks.isAllowedByScope(block, 'fill/change') &&
          blocks.getState(block).type !== 'Pending'
        )
          run(block)
        return
      case 'PROCESSING':
      case 'PROCESSED':
        if (!store.isConsistent(block) || store.isAbandoned(block)) store.clear(block)
        return
      default:
    }
  }

  async function run(block: BlockId): Promise<void> {
    store.running.add(block)
    try {
      await process(block, store)
    } catch (error) {
      // It never began.
      if (!store.isThere(block)) return
      store.set(block, { status: 'ERROR' })
      ui.showNotification({ type: 'error', message: (error as Error).message })
    } finally {
      store.running.delete(block)
      if (store.isAbandoned(block)) store.clear(block)
    }
  }

  /** One picture that can be seen, and whose pixels are known or on their way. */
  function enableFillProcessingFeature(): boolean {
    const [block, ...others] = blocks.findAllSelected()
    if (block === undefined || others.length > 0) return false
    if (!blocks.isVisible(block) || !blocks.hasFill(block) || blocks.getKind(block) === 'sticker') return false
    const fill = blocks.getFill(block)
    if (blocks.getType(fill) !== '//zv.zelvan.ozm/fill/image') return false
    const { initialSourceSet, initialImageFileURI } = store.readPicture(fill)
    return initialSourceSet.length > 0 || initialImageFileURI !== '' || store.get(block).status === 'PROCESSING'
  }

  return { featureId, store }
}
