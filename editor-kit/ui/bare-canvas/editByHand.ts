import type { TrelvoEngine } from 'editor-kit/engine'
import { type AssetDropRequest, editingActions, registerActions } from 'editor-kit/ui/actions'
import { BareFacade } from './BareFacade'
import { dropAsset } from './dropAsset'

/** Lets the default shortcuts work on a canvas that has no editor around it. Gives what ends that. */
export function editByHand(engine: TrelvoEngine): () => void {
  const facade = new BareFacade(engine)
  const unregister = registerActions(engine, {
    ...editingActions({
      facade,
      isFeatureEnabled: (feature) =>
        feature === 'zv.zelvan.delete' ? keepsPage(engine) : feature !== 'zv.zelvan.video.timeline',
      viewportPadding: () => ({ paddingX: 60, paddingY: 60 }),
    }),
    'asset.drop': (request: AssetDropRequest) => dropAsset(engine, facade.getUIEventEmitter(), request),
  })
  return () => {
    unregister()
    facade.dispose()
  }
}

/** A design without pages can't be edited any more. */
const keepsPage = ({ block, scene }: TrelvoEngine): boolean =>
  scene.getPages().some((page) => !block.findAllSelected().includes(page))
