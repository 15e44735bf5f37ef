/*
 * Draws dock buttons for the asset library, each from the payload in the dock order. At every
 * rendering the payload is checked and its entries are narrowed to those that exist and suit the
 * scene. What remains is both the content to open and the measure of whether the button counts as
 * selected. A faulty payload gives a warning with an example and no button.
 */
import { closeAiPanels } from 'ai-plugins/core'
import { suitsScene } from 'editor-kit/ui/bars'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import {
  assetLibraryPanelId,
  type BuilderRenderContext,
  type CustomIconSource,
  replacePanelId,
} from 'editor-kit/ui/frame'
import type { AssetLibraryEntry } from 'editor-kit/ui/stores'

const componentId = 'zv.zelvan.assetLibrary.dock'

const help = `

Please provide a payload with entries, e.g. 

\`\`\`
{
  id: '${componentId}',
  entries: ['zv.zelvan.image', 'zv.zelvan.video']
}
\`\`\``

/**
 * Only id and entries have been checked when a payload is taken for this type.
 */
interface DockEntry {
  readonly id: string
  readonly key?: string
  readonly label?: string
  readonly icon?: string
  readonly entries: readonly string[]
}

/** Puts another button in the place of the kit's: beside what it opens, no AI panel stays open, and it leads nowhere empty. */
export function registerAssetLibraryDock({ ui }: EditorObject): void {
  ui.registerComponent(componentId, ({ builder, trelvo, payload }: BuilderRenderContext) => {
    const problem = problemOf(payload)
    if (problem) return console.warn(`${problem}${help}`)
    const { id, key, label, icon, entries } = payload as unknown as DockEntry
    if (label !== undefined && typeof label !== 'string')
      console.warn(`Label for '${componentId}' must be a string if provided`)

    const shown = entries
      .map((entry) => ui.getAssetLibraryEntry(entry))
      .filter((entry): entry is AssetLibraryEntry => !!entry && suitsScene(trelvo, entry))
    // The icon of an entry stands for the button only if it is the sole one left; with several,
    // the payload has to bring an icon.
    const [first, ...others] = shown
    if (!first) return
    // Without a label, a key of 'library' gives 'libraries.library.label'; without a key the id
    // takes its place.
    const title = label ?? `libraries.${key ?? id}.label`
    const library = { entries: shown.map((entry) => entry.id), title }
    // The library buttons share one panel, so the payload is needed to tell whose entries are in
    // front.
    const isOpen = ui.isPanelInFront(assetLibraryPanelId, { payload: library })
    builder.Button(key ?? id, {
      label: title,
      icon: icon ?? (others.length === 0 ? (first.icon as CustomIconSource) : undefined),
      isSelected: isOpen,
      isDisabled: ui.isPanelOpen(replacePanelId),
      onClick() {
        // Returns early, so AI panels are closed only on the way to opening the library.
        if (isOpen) return ui.closePanel(assetLibraryPanelId)
        closeAiPanels(ui)
        ui.openPanel(assetLibraryPanelId, { payload: library })
      },
    })
  })
}

function problemOf(payload: Readonly<Record<string, unknown>> | undefined): string | undefined {
  // Catches a missing payload as well, so the entries can be read from it afterwards.
  if (payload?.id !== componentId) return `No payload found for '${componentId}'`
  const { entries } = payload
  if (!Array.isArray(entries)) return `No valid entries value found for '${componentId}'`
  // An empty list passes, as every holds for it; the button is then left out for want of a first
  // entry.
  return entries.every((entry) => typeof entry === 'string')
    ? undefined
    : `Entries value for '${componentId}' need to be all strings referring to asset library entries`
}
