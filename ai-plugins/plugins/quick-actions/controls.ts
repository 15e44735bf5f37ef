/*
 * Builds the controls that quick actions show in the menu: a plain button, a popover with choices
 * and a form for a prompt. Each builder takes its settings first and returns a function that
 * declares the control for a given context. The clicks that start an act run through `attempt`,
 * with `close` as the last step inside it, so an act that throws skips `close` and shows a
 * notification instead.
 */
import type { GenerationResult } from 'ai-plugins/core'
import type { ControlContext, QuickActionControl } from './registerQuickAction'

type Act = (context: ControlContext) => Promise<unknown>

interface ActingControl {
  readonly icon: string
  /** Told if something fails that doesn't say why. */
  readonly failure: string
}

/** A button that acts at once. */
export const actionButton =
  ({ icon, failure, act }: ActingControl & { readonly act: Act }): QuickActionControl =>
  (context) =>
    drawMenuButton(context, {
      icon,
      onClick: () =>
        attempt(context, failure, async () => {
          await act(context)
          context.close()
        }),
    })

interface Choices extends ActingControl {
  /** Their labels stand under the same suffixes. */
  readonly choices: readonly string[]
  readonly act: (context: ControlContext, choice: string) => Promise<unknown>
}

/** A button that opens a list of ways to act. */
export const choicesPopover =
  ({ icon, failure, choices, act }: Choices): QuickActionControl =>
  (context) => {
    const { id, builder, experimental, labelKeys, close } = context
    const choose = (choice: string) => () =>
      attempt(context, failure, async () => {
        await act(context, choice)
        close()
      })
    const drawChoices = () => {
      for (const choice of choices)
        builder.Button(`${id}.popover.menu.${choice}`, {
          label: labelKeys(choice),
          labelAlignment: 'left',
          variant: 'plain',
          onClick: choose(choice),
        })
    }
    experimental.builder.Popover(`${id}.popover`, {
      label: labelKeys(),
      icon,
      labelAlignment: 'left',
      variant: 'plain',
      trailingIcon: '@zelvan/ChevronRight',
      placement: 'right-start',
      children: () =>
        builder.Section(`${id}.popover.section`, {
          children: () => experimental.builder.Menu(`${id}.popover.menu`, { children: drawChoices }),
        }),
    })
  }

interface PromptForm extends ActingControl {
  /** What the acting button says, if the action has no text of its own for it. */
  readonly applyLabel?: string
  /**
   * The status of the result decides whether the prompt is emptied, so an act must pass on what
   * the generation returned.
   */
  readonly act: (context: ControlContext, prompt: string) => Promise<GenerationResult>
}

/** A button that opens a field for the person's wish, which stands there again until it has been fulfilled. */
export const promptForm =
  ({ icon, failure, applyLabel, act }: PromptForm): QuickActionControl =>
  (context) => {
    const { id, builder, experimental, labelKeys, placeholderKey, isExpanded, toggleExpand, close } = context
    // While folded, the form is just its menu button. A click flips `isExpanded`, and a drawing
    // after that gets past this line.
    if (!isExpanded) return drawMenuButton(context, { icon, onClick: toggleExpand })

    // The typed text lives in global state under the action's id, e.g.
    // `zv.zelvan.changeTextTo.prompt`, so it outlasts redraws, which a local variable would not.
    const prompt = experimental.global(`${id}.prompt`, '')
    const apply = () =>
      attempt(context, failure, async () => {
        const { status } = await act(context, prompt.value)
        // Any other status keeps the text but still folds the form and closes. A thrown error
        // skips all three steps, so the form stays open with its text.
        if (status === 'success') prompt.setValue('')
        toggleExpand()
        close()
      })
    builder.PromptInput(`${id}.prompt`, { inputLabel: labelKeys('prompt'), placeholder: placeholderKey, ...prompt })
    builder.Separator(`${id}.separator`)
    experimental.builder.ButtonRow(`${id}.footer`, {
      justifyContent: 'space-between',
      children() {
        builder.Button(`${id}.footer.cancel`, {
          label: 'common.back',
          icon: '@zelvan/ChevronLeft',
          onClick: toggleExpand,
        })
        // Only the length counts: a single space enables the button, and the prompt goes to `act`
        // untrimmed.
        builder.Button(`${id}.footer.apply`, {
          label: applyLabel ?? labelKeys('apply'),
          icon: '@zelvan/MagicWand',
          color: 'accent',
          isDisabled: prompt.value.length === 0,
          onClick: apply,
        })
      },
    })
  }

interface MenuButton {
  readonly icon: string
  readonly isDisabled?: boolean
  readonly onClick: () => void
}

export const drawMenuButton = ({ id, builder, labelKeys }: ControlContext, button: MenuButton): void =>
  builder.Button(`${id}.button`, { label: labelKeys(), labelAlignment: 'left', variant: 'plain', ...button })

/** Does what an action is for, and says so if it fails. */
async function attempt({ trelvo }: ControlContext, failure: string, act: () => Promise<void>): Promise<void> {
  try {
    // Without `await`, a rejection would slip past the `catch` below.
    await act()
  } catch (error) {
    console.error('Generation error:', error)
    // `new Error('')` and a thrown string both end in `failure`, since an empty message is falsy.
    const message = (error instanceof Error && error.message) || failure
    trelvo.ui.showNotification({ type: 'error', message, duration: 'medium' })
  }
}
