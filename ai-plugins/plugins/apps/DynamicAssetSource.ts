/*
 * Serves assets either from a list that can be edited or from a function asked at each call.
 * Loading is shown by rewriting the English label at every tick of a spinner and telling the
 * engine about it. A map holds one stop function per loading asset, and making assets inactive
 * goes through it too, so that spinners end and labels return.
 */
import { isClosed, ListedAssetSource } from 'ai-plugins/core'
import type { AssetDefinition } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { startSpinner } from './startSpinner'

type AssetsOrProvider = readonly AssetDefinition[] | (() => readonly AssetDefinition[])

/** A source over a list of its own, or over one that is made anew at every query and can't be changed here. */
export class DynamicAssetSource extends ListedAssetSource {
  /** Stop the spinners of assets that are loading, by their ids. */
  private readonly loaderDisposer = new Map<string, () => void>()
  private readonly provider: (() => readonly AssetDefinition[]) | undefined

  constructor(
    id: string,
    private readonly trelvo: Pick<EditorObject, 'engine'>,
    assetsOrProvider: AssetsOrProvider = [],
  ) {
    const isProvider = typeof assetsOrProvider === 'function'
    // With a provider the inherited list starts empty and stays so, since addAsset refuses to fill
    // it.
    super(id, isProvider ? [] : assetsOrProvider)
    this.provider = isProvider ? assetsOrProvider : undefined
  }

  override getCurrentAssets(): readonly AssetDefinition[] {
    // Only a missing provider leads to the inherited list; an empty array from a provider stands
    // as the answer.
    return this.provider?.() ?? super.getCurrentAssets()
  }

  override addAsset(asset: AssetDefinition): void {
    if (this.provider) console.warn('Cannot add asset to dynamic asset provider')
    else super.addAsset(asset)
  }
  override removeAsset(id: string): void {
    if (this.provider) console.warn('Cannot remove asset from dynamic asset provider')
    else super.removeAsset(id)
  }

  getLabel(id: string, locale: string): string | undefined {
    return this.getCurrentAssets().find((asset) => asset.id === id)?.label?.[locale]
  }
  updateLabel(id: string, change: (label: string | undefined) => string, locale: string): void {
    if (this.provider) console.warn('Cannot update label on dynamic asset provider')
    // Searches the inherited list, which is empty with a provider, so nothing is changed after the
    // warning.
    const asset = super.getCurrentAssets().find((asset) => asset.id === id)
    // Builds new objects, so the asset and label passed in stay as they were; labels in other
    // languages are carried over.
    if (asset) this.addAsset({ ...asset, label: { ...asset.label, [locale]: change(asset.label?.[locale]) } })
  }

  override setAssetInactive(id: string): void {
    super.setAssetInactive(id)
    this.setAssetLoading(id, false)
  }
  override clearActiveAssets(): void {
    super.clearActiveAssets()
    // The ids are copied first because each call deletes from the map.
    for (const id of [...this.loaderDisposer.keys()]) this.setAssetLoading(id, false)
  }

  /** An asset that is loading has a turning sign before its English label. */
  setAssetLoading(id: string, isLoading: boolean): void {
    // Must come before the label is read: stopping puts 'Apple' back, and otherwise '⠋ Apple'
    // would be taken for the plain label.
    this.loaderDisposer.get(id)?.()
    this.loaderDisposer.delete(id)
    if (!isLoading) return
    const label = this.getLabel(id, 'en') ?? ''
    const stop = startSpinner((frame) => {
      const { engine } = this.trelvo
      // Returning false makes the spinner clear its own timer, so a closed engine is not called
      // again.
      if (isClosed(engine)) return false
      this.updateLabel(id, () => `${frame} ${label}`, 'en')
      engine.asset.assetSourceContentsChanged(this.id)
      return true
    })
    this.loaderDisposer.set(id, () => {
      stop()
      this.updateLabel(id, () => label, 'en')
    })
  }
}
