import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import {
  BlurAssetSource,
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

const baseURL = 'content/packages/zelvan/trelvo-js/1.85.3/assets'

const sources = [
  BlurAssetSource,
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

/** Fills the library with everything that there is. */
export async function addContent(editor: TrelvoEditorSDK): Promise<void> {
  const { asset } = editor.engine
  await Promise.all([
    ...sources.map((Source) => editor.addPlugin(new Source({ baseURL }))),
    editor.addPlugin(new ImageColorsAssetSource()),
    editor.addPlugin(new UploadAssetSources()),
    asset.addLocalAssetSourceFromJSONURI(`${baseURL}/zv.zelvan.image/content.json`),
  ])
  editor.ui.updateAssetLibraryEntry('zv.zelvan.image', {
    sourceIds: ({ currentIds }) => ['zv.zelvan.image', ...currentIds],
  })
}
