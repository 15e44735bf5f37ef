import type { AssetAPI } from './asset/AssetAPI'
import type { BlockAPI } from './block/BlockAPI'
import type { EditorAPI } from './editor/EditorAPI'
import type { SceneAPI } from './scene/SceneAPI'

/** An engine object, as far as sources that work on its scene need it. */
export interface EngineFaces {
  readonly asset: AssetAPI
  readonly block: BlockAPI
  readonly editor: EditorAPI
  readonly scene: SceneAPI
}
