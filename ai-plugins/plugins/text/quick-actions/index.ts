/*
 * Defines the quick actions that rewrite a selected text. `rewritings` holds what sets each action
 * apart, and `textQuickActions` adds the kind, scope and condition they share. On a click, a
 * control reads the selected text, wraps it in a prompt and hands that to `generate`. The ids in
 * `textQuickActionOrder` are the actions' names with `zv.zelvan.` in front, so renaming an action
 * means changing its entry there too.
 */
import { separatorId } from 'ai-plugins/core'
import type { TrelvoEngine } from 'editor-kit/engine'
import { isTextBlock } from 'editor-kit/ui/design-rules'
import {
  actionButton,
  choicesPopover,
  firstSelected,
  promptForm,
  type QuickActionControl,
  type QuickActionSpec,
} from '../../quick-actions'
import { textTones, translationLanguages } from './choices'
import {
  changeTextToPrompt,
  changeTonePrompt,
  fixPrompt,
  improvePrompt,
  longerPrompt,
  shorterPrompt,
  translatePrompt,
} from './prompts'

/**
 * Throws if nothing is selected; as it is called within an act, that ends in the control's error
 * notification.
 */
const selectedText = (engine: TrelvoEngine): string => engine.block.getString(firstSelected(engine), 'text/text')

const atOnce = (icon: string, failure: string, toPrompt: (text: string) => string): QuickActionControl =>
  actionButton({
    icon,
    failure,
    // The text is read at the click, not when the button is drawn, so edits made in between are
    // included.
    act: async ({ engine, generate }) => generate({ prompt: toPrompt(selectedText(engine)) }),
  })

const rewritings: readonly Pick<QuickActionSpec, 'name' | 'texts' | 'control'>[] = [
  {
    name: 'improve',
    texts: { label: 'Improve Writing' },
    control: atOnce('@zelvan/Sparkle', 'Failed to improve text. Please try again.', improvePrompt),
  },
  {
    name: 'fix',
    texts: { label: 'Fix Spelling & Grammar' },
    control: atOnce('@zelvan/CheckmarkAll', 'Failed to fix text. Please try again.', fixPrompt),
  },
  {
    name: 'shorter',
    texts: { label: 'Make Shorter' },
    control: atOnce('@zelvan/TextShorter', 'Failed to make text shorter. Please try again.', shorterPrompt),
  },
  {
    name: 'longer',
    texts: { label: 'Make Longer' },
    control: atOnce('@zelvan/TextLonger', 'Failed to make text longer. Please try again.', longerPrompt),
  },
  {
    name: 'changeTone',
    texts: { label: 'Change Tone', others: textTones },
    control: choicesPopover({
      icon: '@zelvan/Microphone',
      failure: 'Failed to change tone. Please try again.',
      choices: Object.keys(textTones),
      // `type` is a key of `textTones`, such as `humorous`. It goes into the prompt and also to
      // `generate` as an input of its own.
      act: async ({ engine, generate }, type) =>
        generate({ prompt: changeTonePrompt(selectedText(engine), type), type }),
    }),
  },
  {
    name: 'translate',
    texts: { label: 'Translate', others: translationLanguages },
    control: choicesPopover({
      icon: '@zelvan/Language',
      failure: 'Failed to translate text. Please try again.',
      choices: Object.keys(translationLanguages),
      // `generate` gets the id, say `en_UK`, while `translatePrompt` puts the name `English (UK)`
      // into the prompt.
      act: async ({ engine, generate }, language) =>
        generate({ prompt: translatePrompt(selectedText(engine), language), language }),
    }),
  },
  {
    name: 'changeTextTo',
    texts: {
      label: 'Change Text to...',
      placeholder: 'e.g. "a list of bullet points", "a formal announcement"',
      others: { prompt: 'Change Text to...' },
    },
    control: promptForm({
      icon: '@zelvan/MagicWand',
      failure: 'Failed to change text. Please try again.',
      applyLabel: 'common.apply',
      act: async ({ engine, generate }, customPrompt) =>
        generate({ prompt: changeTextToPrompt(selectedText(engine), customPrompt), customPrompt }),
    }),
  },
]

/** Every one writes the selected text anew. */
export const textQuickActions: readonly QuickActionSpec[] = rewritings.map((rewriting) => ({
  ...rewriting,
  kind: 'text',
  scopes: ['text/edit'],
  // Exactly one block must be selected. With two, `others` has length 1 and the answer is false;
  // with none, `selected` is undefined. `isTextBlock` is therefore asked about a single, existing
  // block.
  enable: ({ engine }) => {
    const [selected, ...others] = engine.block.findAllSelected()
    return selected !== undefined && others.length === 0 && isTextBlock(engine, selected)
  },
}))

/** How the menu shows them unless a host says otherwise. */
export const textQuickActionOrder: readonly string[] = [
  'zv.zelvan.improve',
  'zv.zelvan.fix',
  'zv.zelvan.shorter',
  'zv.zelvan.longer',
  separatorId,
  'zv.zelvan.changeTone',
  'zv.zelvan.translate',
  separatorId,
  'zv.zelvan.changeTextTo',
]
