/*
 * Offers the list styles whose features are enabled and applies the chosen one to the block's
 * text. Reading and writing are left to the listStyle helpers, so the row itself decides just
 * which choices to show.
 */
import type { ListStyle } from 'editor-kit/module'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { type BlockRowProps, type ButtonChoice, ChoiceRow, followsDesign, useUIEventEmit } from 'editor-kit/ui/frame'
import { readListStyle, writeListStyle } from './listStyle'

/**
 * An entry without a feature stays on offer whatever is enabled, which is the case for None.
 */
const listStyles: readonly (ButtonChoice<ListStyle> & { readonly feature?: string })[] = [
  { value: 'None', name: 'listStyleNone', icon: '@zelvan/DefaultNone', label: 'property.listStyle.none' },
  {
    value: 'Unordered',
    name: 'listStyleUnordered',
    icon: '@zelvan/TextBulletList',
    label: 'property.listStyle.unordered',
    feature: 'zv.zelvan.text.list.unordered',
  },
  {
    value: 'Ordered',
    name: 'listStyleOrdered',
    icon: '@zelvan/TextNumericList',
    label: 'property.listStyle.ordered',
    feature: 'zv.zelvan.text.list.ordered',
  },
]

/** Makes lists of the selected text; of one that is being written, of the paragraphs in work. */
export const ListStyleRow = followsDesign<BlockRowProps>(function ListStyleRow({
  engine: { block: api },
  block,
  isDisabled,
}) {
  const emit = useUIEventEmit()
  const { feature } = useEditorSDK()
  const choices = listStyles.filter((style) => !style.feature || feature.isEnabled(style.feature))
  // One choice left means that both kinds of list are off and None stands alone, so the row goes.
  // With ordered lists alone enabled there are two choices and it stays.
  if (choices.length === 1) return null
  return (
    <ChoiceRow
      label="property.listStyle"
      choices={choices}
      value={readListStyle(api, block)}
      isDisabled={isDisabled}
      onChange={(style) => {
        writeListStyle(api, block, style)
        emit('action.property.update')
      }}
    />
  )
})
