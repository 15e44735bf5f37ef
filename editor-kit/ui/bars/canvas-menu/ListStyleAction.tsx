/*
 * Builds the two list buttons of the canvas menu from one recipe, in which only the style differs.
 * State is read from the first selected block and written back to it.
 */
import { readListStyle, writeListStyle } from 'editor-kit/ui/inspector'
import { canvasAction } from './canvasActions'

/** Makes a list of the paragraphs in work, or plain paragraphs again. */
const listAction = (style: 'Ordered' | 'Unordered') => {
  const name = style === 'Ordered' ? 'ordered' : 'unordered'
  return canvasAction({
    name: `text-list-${name}`,
    icon: style === 'Ordered' ? '@zelvan/TextNumericList' : '@zelvan/TextBulletList',
    tooltip: ({ t }) => t(`property.listStyle.${name}`),
    isShown: ({ engine, first, isOn }) =>
      engine.block.isAllowedByScope(first, 'text/character') && isOn(`text.list.${name}`),
    // Text that runs along a path can't be made a list here.
    isDisabled: ({ engine, first }) => !!engine.block.getTextOnPath(first),
    isActive: ({ engine, first }) => readListStyle(engine.block, first) === style,
    run({ engine: { block }, first, facade }) {
      // Pressing the active style removes it, while the other style replaces it: `Ordered` pressed
      // on an `Unordered` text gives `Ordered`, pressed again `None`.
      writeListStyle(block, first, readListStyle(block, first) === style ? 'None' : style)
      facade.getUIEventEmitter().emit('action.property.update')
    },
  })
}

export const listActions = {
  'text.list.unordered': listAction('Unordered'),
  'text.list.ordered': listAction('Ordered'),
}
