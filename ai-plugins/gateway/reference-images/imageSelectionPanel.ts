/*
 * Registers a library panel that lets through only pictures a model can be given. A picked asset
 * is checked by its address and type; a fitting one goes to the payload's `onSelect` and closes
 * the panel, while a refused one leaves it open for another choice.
 */
import { translateWithFallback } from 'ai-plugins/core'
import type { ResultAsset } from 'editor-kit/module'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import type { BuilderRenderContext } from 'editor-kit/ui/frame'

export const imageSelectionPanelId = (providerId: string) => `zv.zelvan.ai.${providerId}.imageSelection`

/** Opened with it: gets the picture that the person picks. */
export interface ImageSelectionPayload {
  readonly onSelect?: (asset: ResultAsset) => void
}

/** Registers the panel in which a person picks a picture from the library for a provider's prompt. */
export function registerImageSelectionPanel(providerId: string, trelvo: EditorObject): void {
  const { ui, engine } = trelvo
  const id = imageSelectionPanelId(providerId)
  // Returns undefined, so the handler below can warn and leave in one statement.
  const warn = (message: string) => void ui.showNotification({ type: 'warning', message })
  ui.registerPanel(id, ({ builder, payload }: BuilderRenderContext<ImageSelectionPayload>) => {
    builder.Library(`${providerId}.library.image`, {
      entries: ['zv.zelvan.image'],
      onSelect: async (asset) => {
        const uri = asset.meta?.uri
        if (typeof uri !== 'string' || !uri) return
        const mimeType = await engine.editor.getMimeType(uri)
        // Has to come before the general check, which an SVG would pass, since its type begins
        // with `image/` too.
        if (mimeType === 'image/svg+xml') return warn('zv.zelvan.ai.imageSelection.error.svg')
        if (!mimeType.startsWith('image/')) {
          // The text is translated here and not by the notification, because the type found must
          // be put in first. The key itself is the fallback.
          const key = 'zv.zelvan.ai.imageSelection.error.invalidType'
          return warn(translateWithFallback(trelvo, key, key).replace('{mimeType}', mimeType))
        }
        payload.onSelect?.(asset)
        ui.closePanel(id)
      },
    })
  })
}
