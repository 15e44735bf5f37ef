import type { EngineFacade } from 'editor-kit/ui/editor-context'
import { placeAssets } from './placeAssets'
import { fitMedia, replaceShape } from './replaceContent'

/** Lets every asset that comes into the design follow the editor's rules. Gives what ends that. */
export function assetRules(facade: EngineFacade): () => void {
  const { asset } = facade.engine
  const endings = [
    asset.registerApplyMiddleware(placeAssets(facade)),
    // The later one runs around the earlier.
    asset.registerApplyToBlockMiddleware(replaceShape(facade)),
    asset.registerApplyToBlockMiddleware(fitMedia(facade)),
  ]
  return () => {
    for (const end of endings.reverse()) end()
  }
}
