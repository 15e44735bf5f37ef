/*
 * Draws a dock button that toggles the asset library on a given set of collections. The payload is
 * checked first, then its entry ids are looked up and, if the legacy checks are on, filtered by
 * `suitsScene`. What remains, together with the title, forms the panel payload by which the button
 * both opens the library and recognizes it as open.
 */
import type { EditorObject } from 'editor-kit/ui/editor-context'
import {
  assetLibraryPanelId,
  type BuilderRenderContext,
  type CustomIconSource,
  replacePanelId,
} from 'editor-kit/ui/frame'
import { type AssetLibraryEntry, sourceIdsOf } from 'editor-kit/ui/stores'

const componentId = 'zv.zelvan.assetLibrary.dock'

type Computed<Value> = Value | (() => Value)

interface DockEntry {
  readonly id?: string
  readonly key?: string
  readonly label?: string
  readonly icon?: string
  readonly entries?: readonly string[]
  readonly onClick?: () => void
  readonly isSelected?: Computed<boolean>
  readonly isDisabled?: Computed<boolean>
  readonly tooltip?: Computed<string>
  readonly size?: 'normal' | 'large'
  readonly variant?: 'regular' | 'plain'
  readonly color?: 'accent' | 'danger'
}

/**
 * Functions are called at each render, so a computed state is as fresh as the last one.
 */
const resolved = <Value>(given: Computed<Value> | undefined): Value | undefined =>
  typeof given === 'function' ? (given as () => Value)() : given

const areTexts = (entries: unknown): boolean =>
  Array.isArray(entries) && entries.every((entry) => typeof entry === 'string')

/**
 * Reports the first problem found. The defaults stand in for `undefined` alone, so `null` entries
 * are reported as not being an array.
 */
function problemOf({ id, entries = [], label = '' }: Readonly<Record<string, unknown>>): string | undefined {
  if (id !== componentId) return `No payload found for '${componentId}'`
  if (!Array.isArray(entries)) return `Entries value for '${componentId}' must be an array if provided`
  if (!areTexts(entries))
    return `Entries value for '${componentId}' must be all strings referring to asset library entries`
  return typeof label === 'string' ? undefined : `Label for '${componentId}' must be a string if provided`
}

/** A button of the dock that opens the asset library on its collections, or does what its order says instead. */
export const libraryEntry =
  (legacySceneModeChecks: boolean) =>
  ({ builder, trelvo, payload }: BuilderRenderContext): void => {
    const { id, key, label, entries = [], onClick, ...look } = payload as DockEntry
    const problem = problemOf(payload)
    if (problem) console.warn(problem)
    // A wrong id or unusable entries end it here. A label of the wrong type is warned about, but
    // the button is still built.
    if (id !== componentId || !areTexts(entries)) return

    const { ui } = trelvo
    // Unknown ids drop out silently here; `open` warns about them on a click.
    const known = entries.flatMap((entry) => ui.getAssetLibraryEntry(entry) ?? [])
    const shown = legacySceneModeChecks ? known.filter((entry) => suitsScene(trelvo, entry)) : known
    // With the key `clips` and no label, the title is the translation key `libraries.clips.label`.
    const title = label ?? `libraries.${key ?? id}.label`
    const library = { entries: shown.map((entry) => entry.id), title }
    const open = () => {
      // Those that are missing may still have come until now.
      for (const entry of entries)
        if (!ui.getAssetLibraryEntry(entry)) console.warn(`No asset library entry is registered as '${entry}'.`)
      ui.openPanel(assetLibraryPanelId, { payload: library })
    }
    // Compares the payload too, so the library opened by another button with other entries doesn't
    // make this one look selected.
    const isOpen = ui.isPanelInFront(assetLibraryPanelId, { payload: library })
    // What the order gives wins over the defaults: its icon over that of a sole collection, its
    // `onClick` over the toggling.
    builder.Button(key ?? id, {
      label: title,
      icon: (look.icon ?? (shown.length === 1 ? shown[0]?.icon : undefined)) as CustomIconSource | undefined,
      tooltip: resolved(look.tooltip),
      isDisabled: resolved(look.isDisabled) ?? ui.isPanelOpen(replacePanelId),
      isSelected: resolved(look.isSelected) ?? isOpen,
      size: look.size,
      variant: look.variant,
      color: look.color,
      onClick: onClick ?? (isOpen ? () => ui.closePanel(assetLibraryPanelId) : open),
    })
  }

/** Whether a collection is for scenes of this mode. */
export function suitsScene(trelvo: EditorObject, { sceneMode, sourceIds }: AssetLibraryEntry): boolean {
  const { engine } = trelvo
  // The mode is asked for only if there is a scene.
  const mode = engine.scene.get() === null ? undefined : engine.scene.getMode()
  // Without a scene, a mode or a restriction, the collection suits.
  if (!mode || !sceneMode) return true
  const suits = (given: string | undefined) => given === mode || given === 'All'
  if (typeof sceneMode === 'string') return suits(sceneMode)
  // A computed mode is asked per source, and one match is enough. If the sources answer `Design`
  // and `All` in a `Video` scene, the second one lets the collection through; with no sources it
  // doesn't suit.
  return sourceIdsOf(sourceIds, { trelvo, engine } as never).some((sourceId) => suits(sceneMode({ sourceId })))
}
