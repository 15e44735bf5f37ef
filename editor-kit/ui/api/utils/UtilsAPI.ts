/*
 * Gathers helpers for hosts and actions behind one object, which holds the editor object, the
 * facade and the interface store. Most of the work is handed on: exports and the loading dialog to
 * their own modules, files to the file helpers, names and padding to functions that get what they
 * need as arguments. What is decided here is which helper to take, which defaults apply and which
 * engine values to read. The class keeps no state of its own.
 */
import type { VideoExportOptions } from 'editor-kit/api'
import { readOpfsResult } from 'editor-kit/api'
import { supportsVideoDecode } from 'editor-kit/engine'
import type { AssetDefinition, BlockId } from 'editor-kit/module'
import type {
  DesignExportOptions,
  EditorObject,
  EngineFacade,
  PrintMarkExportOptions,
} from 'editor-kit/ui/editor-context'
import {
  createFileUri,
  createLocalUploadAsset,
  type FileForms,
  openFilePicker,
  saveDataAsFile,
} from 'editor-kit/ui/files'
import type { UserInterfaceStore } from 'editor-kit/ui/stores'
import { translateWith } from 'editor-kit/ui/translations'
import { blockName } from './blockName'
import { type ExportOptions, type ExportResult, exportFilm, exportStill } from './exportWithDialog'
import { type LoadingDialogHandle, type LoadingDialogOptions, showLoadingDialog } from './loadingDialog'
import { type ViewportPadding, viewportPadding } from './viewportPadding'

/**
 * Adds `utils` to the type of the editor object by declaration merging; this creates nothing at
 * run time.
 */
declare module 'editor-kit/ui/editor-context' {
  interface EditorObject {
    readonly utils: UtilsAPI
  }
}

/** What hosts and actions need around a design: files in and out, names, dialogs and measures. */
export class UtilsAPI {
  constructor(
    private readonly trelvo: EditorObject,
    private readonly facade: EngineFacade,
    private readonly userInterfaceStore: UserInterfaceStore,
  ) {}

  getPrintMarkExportOptions(): PrintMarkExportOptions {
    return this.facade.getPrintMarkExportOptions()
  }

  /** A film for types of films, else pictures or a document. A dialog tells how far it is, and how it ended. */
  export(options?: ExportOptions): Promise<ExportResult> {
    // Without options or a type this is a still export, since only a type that starts with
    // `video/` leads to a film.
    return options?.mimeType?.startsWith('video/')
      ? exportFilm(this.trelvo, this.facade, options as VideoExportOptions)
      : exportStill(this.trelvo, this.facade, options as DesignExportOptions)
  }

  /** Lets the person pick a file. */
  async loadFile<Form extends keyof FileForms>({
    accept,
    returnType,
  }: {
    accept: string
    returnType: Form
  }): Promise<FileForms[Form]> {
    // An object URL isn't a form the picker is asked for: the plain file is picked first and then
    // turned into a URI with the engine's help.
    if (returnType !== 'objectURL') return openFilePicker(accept, returnType)
    const file = await openFilePicker(accept)
    return (await createFileUri(this.trelvo.engine, file)) as FileForms[Form]
  }

  async downloadFile(data: Blob | string, mimeType?: string): Promise<void> {
    if (typeof data !== 'string') saveDataAsFile(data, mimeType ?? 'application/zip')
    else if (data.startsWith('opfs://'))
      saveDataAsFile(await readOpfsResult(data), mimeType ?? 'application/octet-stream')
    else saveDataAsFile(data, mimeType ?? 'text/plain;charset=UTF-8')
  }

  /** An asset that shows a file from this window's own storage, for hosts that keep none. */
  localUpload(file: File, context?: { readonly group?: string }): Promise<AssetDefinition> {
    const { facade, trelvo } = this
    return createLocalUploadAsset(file, {
      context,
      logger: (message, level) => facade.log(message, level),
      enableOPFS: facade.configuration.featureFlags?.fileSystemUsageEnabled !== false,
      // A function, so the capability is looked up when it is asked for, not when the upload is
      // set up.
      supportsConcurrentFileRead: () => trelvo.engine.editor.getCapabilityState('concurrentFileRead') === 'supported',
      engine: { baseURL: trelvo.engine.getBaseURL() },
    })
  }

  supportsVideoDecode(): boolean {
    return supportsVideoDecode()
  }

  async supportsVideoEncode(): Promise<boolean> {
    const { editor } = this.trelvo.engine
    // The states are read only after the check has finished. H.264 is required, with either of the
    // two audio codecs: H.264 with Opus alone is enough, AAC and Opus without H.264 are not.
    await editor.checkCapabilities()
    const supports = (name: string) => editor.getCapabilityState(name) === 'supported'
    return supports('h264Encode') && (supports('aacEncode') || supports('opusEncode'))
  }

  generateBlockName(id: BlockId): string {
    return blockName(this.facade.engine, id, translateWith(this.facade.i18n))
  }

  showLoadingDialog(options?: LoadingDialogOptions): LoadingDialogHandle {
    return showLoadingDialog(this.trelvo.ui, options)
  }

  /** The view's size is given in device pixels, and is that of the camera by default. */
  calculateViewportPadding(width?: number, height?: number): ViewportPadding {
    const { block, editor } = this.trelvo.engine
    // Runs only for a side that the caller left out, so with both sides given no camera, and thus
    // no scene, is needed.
    const ofCamera = (side: 'width' | 'height') => {
      const [camera] = block.findByType('camera')
      if (camera === undefined) throw new Error('The view has no size before there is a scene')
      return block.getFloat(camera, `camera/resolution/${side}`)
    }
    // A 1000 by 800 view at pixel ratio 2, without insets or bar, gives 25 and 36 for roles other
    // than `Presenter`. An inspector bar of 40 raises the vertical padding to 50.
    return viewportPadding(
      {
        width: width ?? ofCamera('width'),
        height: height ?? ofCamera('height'),
        insets: editor.getSafeAreaInsets(),
        pixelRatio: devicePixelRatio,
        inspectorBarHeight: this.userInterfaceStore.inspectorBarHeight,
      },
      this.facade.roles.effectiveRole,
    )
  }
}
