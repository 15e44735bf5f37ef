import type { EngineFacade } from 'editor-kit/ui/editor-context'
import { placeAssets } from './placeAssets'
import { fitMedia, replaceShape } from './replaceContent'

/** Lets every asset that comes into the design follow the editor's rules. Gives what ends that. */
export function assetRules(editor: EngineFacade): () => void {
  const { asset } = editor.engine
  const endings = [
    asset.registerApplyMiddleware(placeAssets(editor)),
    // The later one runs around the earlier.
    asset.registerApplyToBlockMiddleware(replaceShape(editor)),
    asset.registerApplyToBlockMiddleware(fitMedia(editor)),
  ]
  return () => {
    for (const end of endings.reverse()) end()
  }
}
