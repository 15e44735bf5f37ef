import { type EditorConfig, setupFacts } from 'configurations'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import {
  BlurAssetSource,
  ColorPaletteAssetSource,
  CropPresetsAssetSource,
  EffectsAssetSource,
  FiltersAssetSource,
  TextAssetSource,
  TypefaceAssetSource,
  UploadAssetSources,
  VectorShapeAssetSource,
} from 'editor-kit/ui/library'

const contentSources = [
  TypefaceAssetSource,
  TextAssetSource,
  VectorShapeAssetSource,
  ColorPaletteAssetSource,
  CropPresetsAssetSource,
  EffectsAssetSource,
  FiltersAssetSource,
  BlurAssetSource,
]

const uploads = { design: ['image'], film: ['image', 'video', 'audio'], photo: ['image'] }

/** Fills an editor's asset library with what every design may use, and makes room for the person's own files. */
export async function addKitContent(sdk: TrelvoEditorSDK, { setup }: Pick<EditorConfig, 'setup'>): Promise<void> {
  // In full, since the editor reads relative addresses from its own files on.
  const baseURL = new URL('content/packages/zelvan/trelvo-js/1.85.3/assets', document.baseURI).href
  await Promise.all([
    ...contentSources.map((Source) => sdk.addPlugin(new Source({ baseURL }))),
    sdk.addPlugin(
      new UploadAssetSources({ include: uploads[setupFacts[setup].kind].map((media) => `zv.zelvan.${media}.upload`) }),
    ),
  ])
}
