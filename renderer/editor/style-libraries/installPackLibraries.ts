/*
 * Keeps an editor's asset sources in step with the installed packs. Each call to set takes out the
 * sources that the previous one loaded, loads the new list and then updates collections, picture
 * entries and labels. Calls run one after another, because they share the record of what is loaded
 * and each must see the state the last one left.
 */
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import type { PackSummary, PackSource as SummarySource } from 'renderer/bridge'
import { putSourcesFirst } from './putSourcesFirst'

export interface PackSource extends SummarySource {
  /** Of the pack. */
  readonly title: string
}

interface PackLibrariesHandle {
  set(sources: readonly PackSource[]): Promise<void>
  /** The sources of pictures, each a collection of the same id. */
  images(): readonly string[]
}

const kinds: readonly string[] = ['images', 'typefaces', 'colors'] satisfies readonly PackSource['kind'][]

export const packSourcesOf = (packs: readonly PackSummary[]): readonly PackSource[] =>
  packs.flatMap(({ title, sources }) =>
    (sources ?? []).filter(({ kind }) => kinds.includes(kind)).map((source) => ({ ...source, title })),
  )

/** Lets an editor's asset library offer what installed packs have brought. */
export function installPackLibraries(trelvo: TrelvoEditorSDK, onImagesChanged: () => void): PackLibrariesHandle {
  const { engine, ui, i18n } = trelvo
  let loaded: readonly PackSource[] = []
  // The end of the queue: every new run is chained to this promise.
  let latest = Promise.resolve()
  const idsOf = (sources: readonly PackSource[], kind: PackSource['kind']) =>
    sources.filter((source) => source.kind === kind).map(({ id }) => id)

  async function load(sources: readonly PackSource[]): Promise<readonly PackSource[]> {
    const added: PackSource[] = []
    for (const source of sources) {
      // Asked anew for each source, so an id that the editor already has, or that came earlier in
      // this list, is skipped and not counted as loaded.
      if (engine.asset.findAllSources().includes(source.id)) continue
      try {
        await engine.asset.addLocalAssetSourceFromJSONString(source.json)
        added.push(source)
      } catch (error) {
        console.error(`[brisel] the pack source ${source.id} did not load`, error)
      }
    }
    return added
  }

  async function replace(sources: readonly PackSource[]): Promise<void> {
    const former = loaded
    const present = engine.asset.findAllSources()
    for (const { id } of former) if (present.includes(id)) engine.asset.removeSource(id)
    // Emptied before the wait, so that images() doesn't name removed sources while new ones load.
    loaded = []
    loaded = await load(sources)
    for (const kind of ['typefaces', 'colors'] as const)
      putSourcesFirst(trelvo, `zv.zelvan.${kind}`, idsOf(loaded, kind), idsOf(former, kind))
    const images = idsOf(loaded, 'images')
    // An entry from an earlier run may still be there, so only new ids get one.
    for (const id of images)
      if (!ui.getAssetLibraryEntry(id))
        ui.addAssetLibraryEntry({ id, sourceIds: [id], gridColumns: 3, gridItemHeight: 'square' })
    const labels = loaded.map(({ id, title }) => [`libraries.${id}.label`, `${title} · pack`])
    i18n.setTranslations({ en: Object.fromEntries(labels) })
    // Order counts too: the same ids in another order are reported as a change.
    if (images.join('\n') !== idsOf(former, 'images').join('\n')) onImagesChanged()
  }

  return {
    set(sources) {
      // A failed run must not block the next, so its error is swallowed here. The caller that
      // started it still gets the rejection through its own promise.
      const run = latest.catch(() => {}).then(() => replace(sources))
      latest = run
      return run
    },
    images: () => idsOf(loaded, 'images'),
  }
}
