import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { PackSummary } from 'renderer/bridge'
import type { Dock } from '../docks/docks'
import type { StyleLibraries } from './assets/StyleLibraries'
import { installPackLibraries, packSourcesOf } from './installPackLibraries'
import { installStyleLibraries } from './installStyleLibraries'
import { styleSources } from './plugin/sources'

/** What the design's style and the installed packs bring into the asset library of one editor. */
export class EditorLibraries {
  /** Another style, or none, has come into the library. */
  onStyle?: (id: string | undefined) => void
  private readonly style
  private readonly packs

  constructor(trelvo: TrelvoEditorSDK, dock: Dock) {
    const showPictures = () =>
      dock.show({ pictures: [...(this.style.images() ? [styleSources.image] : []), ...this.packs.images()] })
    this.style = installStyleLibraries(trelvo, showPictures)
    this.packs = installPackLibraries(trelvo, showPictures)
    showPictures()
  }

  /** The editor works without them, so a failure is noted and nothing more. */
  setStyle(libraries: StyleLibraries | null): void {
    this.style.set(libraries).then(
      (isSet) => isSet && this.onStyle?.(libraries?.id),
      (error) => console.error("[brisel] the style's libraries were not set", error),
    )
  }

  setPacks(packs: readonly PackSummary[]): void {
    this.packs
      .set(packSourcesOf(packs))
      .catch((error) => console.error("[brisel] the packs' libraries were not set", error))
  }

  dispose(): void {
    this.style.dispose()
  }
}
