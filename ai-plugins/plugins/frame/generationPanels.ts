import {
  ActionRegistry,
  aiId,
  type GenerationKind,
  mergeTranslations,
  type PanelRenderFunction,
  registerAiDockComponent,
} from 'ai-plugins/core'
import type { SceneMode } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { pluginName } from './createGenerationPlugin'

interface PanelPlace {
  readonly kind: GenerationKind
  /** For kinds with several panels, such as `speech` and `sound`. */
  readonly slot?: string
}

export const generationPanelId = ({ kind, slot }: PanelPlace) =>
  aiId(slot ? `${kind}-generation.${slot}` : `${kind}-generation`)

interface OfferedPanel extends PanelPlace {
  /** Panels of `Video` aren't offered in other designs. */
  readonly sceneMode: SceneMode
  /** English. A host's own text wins. */
  readonly label: string
}

/** Puts a kind's panel among the AI apps, from where it is opened and closed. Gives what takes it away again. */
export function offerPanel(trelvo: EditorObject, { sceneMode, label, ...place }: OfferedPanel): () => void {
  const { i18n, ui } = trelvo
  const pluginId = pluginName(place.kind)
  const panelId = generationPanelId(place)
  const labelKey = `${pluginId}${place.slot ? `.${place.slot}` : ''}.action.label`
  mergeTranslations(trelvo, { en: { [labelKey]: label } })
  return ActionRegistry.of(trelvo).register({
    type: 'plugin',
    id: place.slot ? `${pluginId}/${place.slot}` : pluginId,
    pluginId,
    sceneMode,
    labelKey,
    label: i18n.translate(labelKey),
    meta: { panelId },
    execute: () => (ui.isPanelInFront(panelId) ? ui.closePanel(panelId) : ui.openPanel(panelId)),
  })
}

/** Registers a kind's panel, and the component for the dock that opens it. */
export function registerGenerationPanel(trelvo: EditorObject, place: PanelPlace, render: PanelRenderFunction): void {
  const panelId = generationPanelId(place)
  trelvo.ui.registerPanel(panelId, render)
  registerAiDockComponent({ trelvo, panelId })
}
