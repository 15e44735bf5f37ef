import type { EditorObject } from 'editor-kit/ui/editor-context'
import { aiId } from '../contract'

/** Closes all panels that belong to AI, but for one. */
export function closeAiPanels(ui: EditorObject['ui'], except?: string): void {
  for (const id of ui.findAllPanels()) if (id.startsWith(aiId('')) && id !== except) ui.closePanel(id)
}
