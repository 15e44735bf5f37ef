import { addPromptImage, canAddPromptImage, type GenerationKind, getImageFillUri } from 'ai-plugins/core'
import { generationPanelId } from '../frame'
import { drawMenuButton } from './controls'
import { firstSelected } from './firstSelected'
import type { ControlContext, QuickActionControl } from './registerQuickAction'

/** A button that opens a kind's panel on the action's provider, with the selected picture beside the prompt. */
export const openPanelWithPicture =
  (kind: GenerationKind, icon: string): QuickActionControl =>
  (context) => {
    const { trelvo, engine, providerId } = context
    const open = async () => {
      const picture = await getImageFillUri(firstSelected(engine), engine, { throwErrorIfSvg: true })
      addPromptImage(trelvo, providerId, picture)
      openFromImage(context, kind, providerId)
    }
    drawMenuButton(context, {
      icon,
      isDisabled: !canAddPromptImage(trelvo, providerId),
      onClick: () => open().catch((error) => console.error(`Error opening ${kind} generation panel:`, error)),
    })
  }

/** Opens a kind's panel on a provider that starts from pictures, in place of the menu. */
export function openFromImage({ trelvo: { ui }, close }: ControlContext, kind: GenerationKind, providerId: string) {
  const panelId = generationPanelId({ kind })
  ui.experimental.setGlobalStateValue(`${panelId}.fromType`, 'fromImage')
  ui.experimental.setGlobalStateValue(`${panelId}.selectedProvider.fromImage`, providerId)
  ui.openPanel(panelId)
  close()
}
