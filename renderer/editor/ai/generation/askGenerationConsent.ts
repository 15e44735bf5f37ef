import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'

/** Designs whose person knows that generating costs something. */
const consented = new Set<string>()

/** Asks before something is generated for a design, until it has been allowed once. */
export function askGenerationConsent(ui: TrelvoEditorSDK['ui'], designId: string): Promise<boolean> {
  if (consented.has(designId)) return Promise.resolve(true)
  return new Promise((resolve) => {
    const close = () => ui.closeDialog(dialog)
    const dialog = ui.showDialog({
      type: 'warning',
      content: {
        title: 'Generating costs credits',
        message:
          'Text, images, video and voice are generated through the Brisel AI Gateway and cost credits of your Brisel account, each time you generate.',
      },
      actions: {
        label: 'Generate',
        color: 'accent',
        onClick() {
          consented.add(designId)
          close()
        },
      },
      cancel: { label: 'Cancel', onClick: close },
      clickOutsideToClose: false,
      onClose: () => resolve(consented.has(designId)),
    })
  })
}
