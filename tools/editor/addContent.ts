import { contentFolder } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import {
  BlurAssetSource,
  CaptionStylesAssetSource,
  ColorPaletteAssetSource,
  CropPresetsAssetSource,
  EffectsAssetSource,
  FiltersAssetSource,
  ImageColorsAssetSource,
  PagePresetsAssetSource,
  StickerAssetSource,
  TextAssetSource,
  TextComponentAssetSource,
  TypefaceAssetSource,
  UploadAssetSources,
  VectorShapeAssetSource,
} from 'editor-kit/ui/library'

/** Named in full, since the editor reads relative addresses from its own files on. */
const baseURL = new URL(contentFolder, document.baseURI).href

const sources = [
  BlurAssetSource,
  CaptionStylesAssetSource,
  ColorPaletteAssetSource,
  CropPresetsAssetSource,
  EffectsAssetSource,
  FiltersAssetSource,
  PagePresetsAssetSource,
  StickerAssetSource,
  TextAssetSource,
  TextComponentAssetSource,
  TypefaceAssetSource,
  VectorShapeAssetSource,
]

/** Samples, each in the entry of the same name. */
const media = ['zv.zelvan.image', 'zv.zelvan.video', 'zv.zelvan.audio']

/** Fills the library with everything that there is. */
export async function addContent(trelvo: TrelvoEditorSDK): Promise<void> {
  const { asset } = trelvo.engine
  await Promise.all([
    ...sources.map((Source) => trelvo.addPlugin(new Source({ baseURL }))),
    trelvo.addPlugin(new ImageColorsAssetSource()),
    trelvo.addPlugin(new UploadAssetSources()),
    ...media.map((id) => asset.addLocalAssetSourceFromJSONURI(`${baseURL}/${id}/content.json`)),
  ])
  for (const id of media) trelvo.ui.updateAssetLibraryEntry(id, { sourceIds: ({ currentIds }) => [id, ...currentIds] })
}
