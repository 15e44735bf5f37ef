import { addPromptImage, canAddPromptImage, type GenerationKind, getImageFillUri } from 'ai-plugins/core'
import { generationPanelId } from '../frame'
import { drawMenuButton } from './controls'
import type { QuickActionControl } from './registerQuickAction'

/** A button that opens a kind's panel on the action's provider, with the selected picture beside the prompt. */
export const openPanelWithPicture =
  (kind: GenerationKind, icon: string): QuickActionControl =>
  (context) => {
    const { trelvo, engine, providerId, close } = context
    const open = async () => {
      const picture = await getImageFillUri(engine.block.findAllSelected()[0]!, engine, { throwErrorIfSvg: true })
      const panelId = generationPanelId({ kind })
      trelvo.ui.experimental.setGlobalStateValue(`${panelId}.fromType`, 'fromImage')
      trelvo.ui.experimental.setGlobalStateValue(`${panelId}.selectedProvider.fromImage`, providerId)
      addPromptImage(trelvo, providerId, picture)
      trelvo.ui.openPanel(panelId)
      close()
    }
    drawMenuButton(context, {
      icon,
      isDisabled: !canAddPromptImage(trelvo, providerId),
      onClick: () => open().catch((error) => console.error(`Error opening ${kind} generation panel:`, error)),
    })
  }
