import { type EditorConfig, setupFacts } from 'configurations'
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

const furtherSources = {
  design: [],
  film: [CaptionStylesAssetSource],
  photo: [PagePresetsAssetSource, StickerAssetSource, TextComponentAssetSource],
}

const uploads = (media: readonly string[]) =>
  new UploadAssetSources({ include: media.map((kind) => `zv.zelvan.${kind}.upload`) })

/** Fills an editor's asset library with what every design may use, and makes room for the person's own files. */
export async function addKitContent(trelvo: TrelvoEditorSDK, { setup }: Pick<EditorConfig, 'setup'>): Promise<void> {
  const { kind } = setupFacts[setup]
  // In full, since the editor reads relative addresses from its own files on.
  const baseURL = new URL(contentFolder, document.baseURI).href
  const content = [...contentSources, ...furtherSources[kind]]
  // Without a library of clips, animated pictures lie beside the others.
  if (kind !== 'film')
    trelvo.ui.setReplaceAssetLibraryEntries(({ defaultEntryIds }) =>
      defaultEntryIds.map((entry) => (entry === 'zv.zelvan.video' ? 'zv.zelvan.image' : entry)),
    )
  await Promise.all([
    ...content.map((Source) => trelvo.addPlugin(new Source({ baseURL }))),
    trelvo.addPlugin(
      kind === 'photo'
        ? new ImageColorsAssetSource()
        : uploads(kind === 'film' ? ['image', 'video', 'audio'] : ['image']),
    ),
  ])
}
