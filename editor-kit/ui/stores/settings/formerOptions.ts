/*
 * Describes older forms of the configuration and the callbacks of the host, as types alone, so
 * nothing of it remains at run time. `InterfaceOptions` takes in the interface and element options
 * beside the current ones, and `EditorConfiguration` carries the callbacks.
 */
import type { Color } from 'editor-kit/api'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { DesignUnit } from 'editor-kit/module'
import type { DesignExportOptions, UploadHandler } from 'editor-kit/ui/editor-context'
import type { PanelPosition } from '../interface/Panels'

/** Shown unless it is false or says so in `show`. */
export type ShownOption<Details = unknown> = boolean | (Details & { readonly show?: boolean })

/**
 * Either a fixed list or a function that works the ids out from the engine.
 */
type SourceIds = readonly string[] | ((engine: TrelvoEngine) => readonly string[])

interface FormerPageFormat {
  readonly width: number
  readonly height: number
  readonly unit: DesignUnit
  readonly fixedOrientation?: boolean
  readonly default?: boolean
}

/** How configurations named what the library shows, before there were library entries. */
export interface FormerInterfaceOptions {
  /**
   * Texts and color values may be mixed in one palette.
   */
  readonly colorPalette?: readonly (string | Color)[]
  readonly pageFormats?: Readonly<Record<string, FormerPageFormat>>
  readonly colorLibraries?: readonly string[]
  readonly typefaceLibraries?: readonly string[]
  readonly pagePresetsLibraries?: SourceIds
  readonly cropPresetsLibraries?: SourceIds
}

export interface FormerNavigationAction {
  readonly label: string
  readonly iconName: string
  readonly callback: () => unknown
}

/** How configurations arranged the interface, before there were features and orders of components. */
export interface FormerElementOptions {
  readonly view?: 'default' | 'advanced'
  readonly navigation?: {
    readonly show?: boolean
    readonly title?: string | null
    readonly position?: 'top' | 'bottom'
    /**
     * Each action takes a plain boolean or an object. By the rule of `ShownOption`, `{ format:
     * ['a'] }` for `export` counts as shown, as it has no `show: false`.
     */
    readonly action?: {
      readonly back?: ShownOption
      readonly close?: ShownOption
      readonly save?: ShownOption
      readonly share?: ShownOption
      readonly download?: ShownOption
      readonly load?: ShownOption
      readonly export?: ShownOption<{ readonly format?: readonly string[] }>
      readonly custom?: readonly FormerNavigationAction[]
    }
  }
  readonly panels?: {
    readonly inspector?: ShownOption<{ readonly position?: PanelPosition; readonly floating?: boolean }>
    readonly settings?: ShownOption<{ readonly position?: PanelPosition; readonly floating?: boolean }>
    /**
     * Unlike the two panels above, this one has no `floating` here; for libraries that is set
     * under `libraries`, apart for inserting and replacing.
     */
    readonly assetLibrary?: ShownOption<{ readonly position?: PanelPosition }>
  }
  readonly dock?: { readonly show?: boolean; readonly iconSize?: 'normal' | 'large'; readonly hideLabels?: boolean }
  /**
   * Intersected with the current `libraries` options, so `insert` may hold `floating` and
   * `autoClose` side by side.
   */
  readonly libraries?: {
    readonly insert?: {
      readonly floating?: boolean
      /**
       * The function form is given a list of entries and returns the list to use.
       */
      readonly backgroundTrackLibraryEntries?: readonly string[] | ((entries: readonly string[]) => readonly string[])
    }
    readonly replace?: { readonly floating?: boolean }
  }
  readonly inspectorBar?: ShownOption
  /** What may be done to blocks; see the rules of the features. */
  readonly blocks?: object
}

/** What the host of an editor is asked and told. */
export interface HostCallbacks {
  readonly onUnsupportedBrowser?: () => void
  /**
   * The object form adds the accepted MIME types to the same handler that can also be given alone.
   */
  readonly onUpload?:
    | 'local'
    | UploadHandler
    | { readonly callback: UploadHandler; readonly supportedMimeTypes?: readonly string[] }
  /**
   * `unknown` as the result lets handlers return nothing, a value or a promise.
   */
  readonly onSave?: (scene: string) => unknown
  readonly onShare?: (scene: string) => unknown
  readonly onDownload?: 'download' | ((scene: string) => unknown)
  readonly onExport?: 'download' | ((blobs: readonly Blob[], options: DesignExportOptions) => unknown)
  /**
   * Unlike the saving callbacks, a function here must yield a text, at once or by a promise.
   */
  readonly onLoad?: 'upload' | (() => string | Promise<string>)
  readonly onLoadArchive?: 'uploadArchive' | (() => string | Promise<string>)
  readonly onBack?: () => unknown
  readonly onClose?: () => unknown
}
