/** The script of the worker that makes print files, with an engine of its own and the package that knows the standards. */
import { TrelvoEngine } from 'editor-kit'
import type { exportPDFX } from 'pdf-export'
import type { ExportOrder, PrintOrder } from '../line/messages'

export interface PrintJob extends PrintOrder, Pick<ExportOrder, 'files' | 'marks'> {
  readonly sceneString: string
  /** Addresses: of the editors' files, the engine's, and the package's script. */
  readonly assets: string
  readonly engineFiles: string
  readonly package: string
}

/** With a sentence if the person can do something about it. */
export type PrintAnswer =
  { readonly file: Uint8Array<ArrayBuffer> } | { readonly reason: string; readonly sentence?: string }

/** Milliseconds between two updates of the engine, which has no frames here. */
const pace = 10

async function print(job: PrintJob): Promise<Uint8Array<ArrayBuffer>> {
  const { exportPDFX: exportPages }: { exportPDFX: typeof exportPDFX } = await import(/* @vite-ignore */ job.package)
  // Clips are read through a canvas, which nobody sees.
  const canvas = new OffscreenCanvas(64, 64)
  const engine = await TrelvoEngine.init({ canvas, baseURL: job.assets, core: { baseURL: job.engineFiles } })
  const updates = setInterval(() => engine.editor._update(), pace)
  try {
    const { block, editor, scene } = engine
    editor.setURIResolver((uri, usual) =>
      uri.startsWith('workspace://') ? uri.replace('workspace://', job.files) : usual(uri),
    )
    await scene.loadFromString(job.sceneString)
    const seen = scene.getPages().filter((page) => block.isVisible(page) && block.isIncludedInExport(page))
    const file = await exportPages(engine, {
      outputProfile: 'fogra39',
      outputStandard: job.standard,
      title: job.title,
      // The older standards know no transparency: what lets something through is flattened for them alone.
      exportOptions: { ...job.marks, exportPdfWithHighCompatibility: job.standard !== 'PDF/X-4' },
      ...(seen.length > 0 && { blocks: seen }),
    })
    return new Uint8Array(await file.arrayBuffer())
  } finally {
    clearInterval(updates)
    engine.dispose()
  }
}

const answer = (message: PrintAnswer, moved: Transferable[] = []) => self.postMessage(message, { transfer: moved })

self.onmessage = ({ data }: MessageEvent<PrintJob>) =>
  print(data).then(
    (file) => answer({ file }, [file.buffer]),
    (error) => {
      const isForPerson = error instanceof Error && error.name === 'PrintFailure'
      answer({ reason: String(error), ...(isForPerson && { sentence: error.message }) })
    },
  )
