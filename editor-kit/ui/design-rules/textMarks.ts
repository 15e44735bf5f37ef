import { type BlockAPI, tryOrUndefined } from 'editor-kit/api'
import type { BlockId } from 'editor-kit/module'

/** How a text can be set off, each with what has to hold for all of it, and whether its typeface allows it. */
const marks = {
  bold: {
    isOn: (api, text) => isOnly(api.getTextFontWeights(text), 'bold'),
    canToggle: (api, text) => api.canToggleBoldFont(text),
  },
  italic: {
    isOn: (api, text) => isOnly(api.getTextFontStyles(text), 'italic'),
    canToggle: (api, text) => api.canToggleItalicFont(text),
  },
  underline: { isOn: (api, text) => hasLine(api, text, 'Underline') },
  strikethrough: { isOn: (api, text) => hasLine(api, text, 'Strikethrough') },
} satisfies Record<string, MarkRule>

type Question = (api: BlockAPI, text: BlockId) => boolean

interface MarkRule {
  readonly isOn: Question
  readonly canToggle?: Question
}

export type TextMark = keyof typeof marks

const isOnly = (values: readonly string[], value: string) => values.length > 0 && values.every((each) => each === value)

function hasLine(api: BlockAPI, text: BlockId, line: 'Underline' | 'Strikethrough'): boolean {
  const decorations = api.getTextDecorations(text)
  return decorations.length > 0 && decorations.every(({ lines }) => lines.includes(line))
}

/** Of a text that is being written, the marked characters count. What can't be read has no mark. */
export const hasTextMark = (api: BlockAPI, text: BlockId, mark: TextMark): boolean =>
  tryOrUndefined(() => marks[mark].isOn(api, text)) ?? false

export function canToggleTextMark(api: BlockAPI, text: BlockId, mark: TextMark): boolean {
  const { canToggle }: MarkRule = marks[mark]
  return !canToggle || (tryOrUndefined(() => canToggle(api, text)) ?? false)
}
