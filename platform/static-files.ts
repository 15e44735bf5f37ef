import { engineFiles } from 'editor-kit/module'
import { servedContent } from './content'

/**
 * The files that the window loads by address, beside what its own modules import. `address` lies below the page's folder;
 * `from` is a file or folder of the checkout, `make` builds the bytes, `bundle` is a module that becomes one script with
 * everything it imports: a classic one, or a module for those who import it by its address. What is `apart` stays out of it, in
 * files beside it.
 */
export type ServedFile =
  | { readonly address: string; readonly from: string }
  | { readonly address: string; readonly make: () => Promise<Uint8Array> }
  | {
      readonly address: string
      readonly bundle: string
      readonly isModule?: true
      readonly apart?: Readonly<Record<string, string>>
    }

/** For letters that most typefaces lack. */
const letterPackages = [
  'inter',
  ...['arabic', 'bengali', 'devanagari', 'hebrew', 'jp', 'kr', 'sc', 'tamil', 'thai'].map(
    (script) => `noto-sans-${script}`,
  ),
]

/** A converter's module that leaves all work to the script beside it: the first bytes of every one, and no more. */
const emptyModule = Uint8Array.of(0, 0x61, 0x73, 0x6d, 1, 0, 0, 0)

/** What exports load only if they need it, by the modules that import it. */
const exportLibraries = {
  'platform/engine-module/media/export/library.ts': 'films.js',
  'platform/engine-module/media/medium/library.ts': 'films.js',
  'platform/engine-module/print/pdf/library.ts': 'pdf-writer.js',
}

export const staticFiles: readonly ServedFile[] = [
  ...servedContent,
  { address: engineFiles.program, from: 'node_modules/canvaskit-wasm/bin/full/canvaskit.wasm' },
  { address: engineFiles.data, from: 'platform/engine-module/module/trelvo.data' },
  { address: 'assets/core/drawings.wasm', from: 'node_modules/@resvg/resvg-wasm/index_bg.wasm' },
  // Fonts for the texts in drawings: a library that cuts them out of those for all texts, and the shapes of emoji.
  { address: 'assets/core/font-tool.wasm', from: 'node_modules/harfbuzzjs/dist/harfbuzz-subset.wasm' },
  {
    address: 'assets/core/emoji-shapes.woff2',
    from: 'node_modules/@fontsource/noto-emoji/files/noto-emoji-emoji-400-normal.woff2',
  },
  { address: 'assets/core/drawings.js', bundle: 'platform/engine-module/pictures/decode/drawingWorker.ts' },
  { address: 'assets/core/fonts.js', bundle: 'platform/engine-module/text/fonts/fontWorker.ts' },
  // Knows people in pictures. Only the numbers that were learned are taken from the package, and nothing that runs.
  {
    address: 'assets/core/people.tflite',
    from: 'node_modules/@mediapipe/selfie_segmentation/selfie_segmentation.tflite',
  },
  // Fonts in small files with some letters each, and the lists of who has which.
  ...letterPackages.map((name) => ({
    address: `assets/core/letters/${name}`,
    from: `node_modules/@fontsource-variable/${name}`,
  })),
  { address: 'assets/ui/audio-wave.svg', from: 'editor-kit/ui/clip-controls/trim/audio-wave.svg' },
  {
    address: 'assets/ui/spot-color-indicator-l.svg',
    from: 'editor-kit/ui/library/cards/spot-color-indicator-l.svg',
  },
  {
    address: 'assets/ui/spot-color-indicator-xl.svg',
    from: 'editor-kit/ui/inspector/color/spot-color-indicator-xl.svg',
  },
  { address: 'assets/ui/fonts/InterVariable.woff2', from: 'node_modules/inter-ui/variable/InterVariable.woff2' },
  // Named as the editors ask for it; the drawing library tells the kind of font by its content.
  { address: 'assets/emoji/NotoColorEmoji.ttf', from: 'node_modules/twemoji-colr-font/twemoji.woff2' },
  { address: 'samples/clips/wide.mp4', from: 'platform/content/samples/clips/wide.mp4' },
  { address: 'agent-viewer.js', bundle: 'platform/host/recordings/viewer/viewerScript.ts' },
  { address: 'assets/plugins/plugin-ai-apps-web/v1', from: 'ai-plugins/plugins/apps/cards' },
  { address: 'assets/styles/thumbnails', from: 'ai-plugins/gateway/style-transfer/thumbnails' },
  {
    address: engineFiles.exportWorker,
    bundle: 'editor-kit/engine/export/exportWorker.ts',
    apart: exportLibraries,
  },
  { address: 'assets/core/films.js', bundle: 'platform/engine-module/media/libraries.ts', isModule: true },
  { address: 'assets/core/pdf-writer.js', bundle: 'platform/engine-module/print/pdf/library.ts', isModule: true },
  { address: 'media-worker.js', bundle: 'platform/host/page/mediaWorker.ts' },
  { address: 'pdfx/worker.js', bundle: 'platform/host/page/printWorker.ts' },
  { address: 'pdfx/dist/index.js', bundle: 'pdf-export/index.ts', isModule: true },
  { address: 'pdfx/wasm/pdfx.js', bundle: 'platform/pdf-converter/index.ts', isModule: true },
  { address: 'pdfx/wasm/pdfx_bg.wasm', make: async () => emptyModule },
]
