/*
 * Offers the horizontal alignments of a text as a row of buttons. The choices are plain data that
 * the row adapts on each render: 'Auto' gets another icon where it comes out right, and 'Justify'
 * is disabled on a path. What is chosen goes to writeHorizontalAlignment, and the update event
 * follows.
 */
import type { TextHorizontalAlignment } from 'editor-kit/module'
import {
  type BlockSubject,
  type ButtonChoice,
  ChoiceRow,
  type ControlProps,
  followsDesign,
  selectionControl,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { selectedWriting } from '../writtenBlocks'
import { readHorizontalAlignment, writeHorizontalAlignment } from './horizontalAlignment'

/**
 * Narrows the icon to a name, since a ButtonChoice may also carry an element, as the path
 * directions do.
 */
type AlignmentChoice = ButtonChoice<TextHorizontalAlignment> & { readonly icon: string }

/** As buttons and menus list them. */
export const horizontalAlignments = [
  {
    value: 'Left',
    name: 'alignTextLeft',
    icon: '@zelvan/TextAlignLeft',
    label: 'property.textAlignment.horizontal.left',
  },
  {
    value: 'Center',
    name: 'alignTextHorizontalCenter',
    icon: '@zelvan/TextAlignCenter',
    label: 'property.textAlignment.horizontal.center',
  },
  {
    value: 'Right',
    name: 'alignTextRight',
    icon: '@zelvan/TextAlignRight',
    label: 'property.textAlignment.horizontal.right',
  },
  {
    value: 'Justify',
    name: 'alignTextJustify',
    icon: '@zelvan/TextAlignJustified',
    label: 'property.textAlignment.horizontal.justify',
  },
  {
    value: 'Auto',
    name: 'alignTextAuto',
    icon: '@zelvan/AutoTextAlignLeft',
    label: 'property.textAlignment.horizontal.autoDetect',
  },
] as const satisfies readonly AlignmentChoice[]

/** Aligns the selected text; of one that is being written, the paragraphs in work. */
export const HorizontalAlignmentRow = selectionControl({
  findSubject: selectedWriting('zv.zelvan.text.alignment'),
  scope: 'text/character',
  Control: followsDesign<BlockSubject & ControlProps>(function HorizontalAlignmentButtons({
    engine: { block: api },
    block,
    isDisabled,
  }) {
    const emit = useUIEventEmit()
    // Where the paragraphs differ, value is undefined and equals none of the choices.
    const { value, isAutomaticRight } = readHorizontalAlignment(api, block)
    const isOnPath = api.getTextOnPath(block) !== null
    return (
      <ChoiceRow
        label="property.textAlignment.horizontal"
        choices={horizontalAlignments.map((choice) => ({
          ...choice,
          icon: choice.value === 'Auto' && isAutomaticRight ? '@zelvan/AutoTextAlignRight' : choice.icon,
          isDisabled: choice.value === 'Justify' && isOnPath,
        }))}
        value={value}
        isDisabled={isDisabled}
        onChange={(chosen) => {
          // The write comes before the event, so that whoever handles it finds the new alignment
          // in the block.
          writeHorizontalAlignment(api, block, chosen)
          emit('action.property.update')
        }}
      />
    )
  }),
})
