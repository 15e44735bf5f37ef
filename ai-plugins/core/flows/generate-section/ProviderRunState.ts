import type { EditorObject } from 'editor-kit/ui/editor-context'
import { abortStateKey, generatingStateKey } from '../../contract'

const nothing = () => {}

/** What all panels of a provider know of its run, through the interface's global state. */
export class ProviderRunState {
  private readonly dialogKey: string
  /** What ends the run that was begun here, as the state keeps it. */
  private ownAbort?: () => void

  constructor(
    private readonly ui: EditorObject['ui'],
    private readonly providerId: string,
  ) {
    this.dialogKey = `${providerId}.confirmationDialogId`
  }

  begin(abort: () => void): void {
    this.write(true, abort)
    this.ownAbort = this.abort
  }

  /** Leaves the next run alone if it has begun already. */
  end(): void {
    if (this.abort === this.ownAbort) this.reset()
  }

  /** A run may have cost something by now. */
  askWhetherToCancel(): void {
    const { ui, dialogKey } = this
    const dialog = ui.showDialog({
      type: 'warning',
      content: 'panel.zv.zelvan.ai.generation.confirmCancel.content',
      cancel: { label: 'common.close', onClick: () => this.closeDialog() },
      actions: {
        label: 'panel.zv.zelvan.ai.generation.confirmCancel.confirm',
        color: 'danger',
        onClick: () => {
          this.abort()
          this.reset()
        },
      },
    })
    ui.experimental.setGlobalStateValue(dialogKey, dialog)
  }

  private get abort(): () => void {
    return this.ui.experimental.getGlobalStateValue(abortStateKey(this.providerId)) ?? nothing
  }

  private reset(): void {
    this.write(false, nothing)
    this.closeDialog()
  }

  private write(isGenerating: boolean, abort: () => void): void {
    const { experimental } = this.ui
    experimental.setGlobalStateValue(generatingStateKey(this.providerId), isGenerating)
    experimental.setGlobalStateValue(abortStateKey(this.providerId), abort)
  }

  private closeDialog(): void {
    const { ui, dialogKey } = this
    const dialog = ui.experimental.getGlobalStateValue<string>(dialogKey)
    if (!dialog) return
    ui.closeDialog(dialog)
    ui.experimental.setGlobalStateValue(dialogKey, undefined)
  }
}
