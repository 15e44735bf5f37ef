/*
 * Fills the advanced text panel with a header and the rows for case, spacing, lists, decoration,
 * vertical alignment and frame of one block. The block comes in from outside and is handed down to
 * the rows, except to the decoration row, which finds its own subject. AdvancedTextRows works out
 * once which groups of rows are disabled, and the rows then read and write their values
 * themselves.
 */
import { isCaptionBlock } from 'editor-kit/ui/design-rules'
import { type NumberSpec, SectionRow, Separator } from 'editor-kit/ui/design-system'
import {
  type BlockSubject,
  ChoiceRow,
  followsDesign,
  InspectorSection,
  Panel,
  PropertyNumberInput,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { verticalAlignments } from '../alignment/verticalAlignments'
import { writingProperty } from '../writtenBlocks'
import { ClipLinesRow } from './ClipLinesRow'
import { FrameSizingRow } from './FrameSizingRow'
import { ListStyleRow } from './ListStyleRow'
import { TextCaseRow } from './TextCaseRow'
import { TextDecorationRow } from './TextDecorationToggle'

interface RowProps extends BlockSubject {
  readonly isDisabled: boolean
}

export const AdvancedTextPanelContent = observer(function AdvancedTextPanelContent({ block }: BlockSubject) {
  const t = useTranslate()
  return (
    <>
      <Panel.Header>
        <Panel.Title>{t('input.text.advanced')}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        <AdvancedTextRows block={block} />
      </Panel.Content>
    </>
  )
})

const AdvancedTextRows = followsDesign<BlockSubject>(function AdvancedTextRows({ engine: { block: api }, block }) {
  // Changing characters and resizing the layer are separate rights, so a text may have its letters
  // locked while its frame can still be changed, or the other way round.
  const isDenied = !api.isAllowedByScope(block, 'text/character')
  // A text on a path is one line without a frame.
  const isOnPath = api.getTextOnPath(block) !== null
  const row = { block, isDisabled: isDenied }
  // For a text on a path that may be edited, the list, line height, paragraph spacing and clipping
  // rows are disabled, while case, letter spacing and vertical alignment stay usable.
  const linesRow = { block, isDisabled: isDenied || isOnPath }
  // Leaves isDenied out on purpose of the scopes: the frame depends on the right to resize.
  // Captions are barred whatever their rights.
  const isFrameDisabled =
    isOnPath || isCaptionBlock({ block: api }, block) || !api.isAllowedByScope(block, 'layer/resize')
  return (
    <InspectorSection>
      <TextCaseRow {...row} />
      <SpacingRow {...row} name="letterSpacing" min={-0.15} max={1.4} step={0.01} />
      <ListStyleRow {...linesRow} />
      <TextDecorationRow deniedByScopeBehavior="hide" />
      <Separator />
      <VerticalAlignmentRow {...row} />
      <Separator />
      <SpacingRow {...linesRow} name="lineHeight" min={0.5} max={2.5} step={0.1} />
      <SpacingRow {...linesRow} name="paragraphSpacing" min={0} max={2.5} step={0.1} />
      <Separator />
      <FrameSizingRow block={block} isDisabled={isFrameDisabled} />
      <ClipLinesRow {...linesRow} />
    </InspectorSection>
  )
})

interface SpacingRowProps extends RowProps, NumberSpec {
  /**
   * The label's key is built from this name and checked by `satisfies`, so a new name needs a
   * matching `property.` translation key to compile.
   */
  readonly name: 'letterSpacing' | 'lineHeight' | 'paragraphSpacing'
}

/**
 * The rest props carry the block, the disabled state and the number limits on to the input. Two
 * decimals are needed for letter spacing, which moves in steps of 0.01.
 */
const SpacingRow = followsDesign<SpacingRowProps & BlockSubject>(function SpacingRow({ engine, name, ...field }) {
  const t = useTranslate()
  return (
    <SectionRow>
      <PropertyNumberInput
        {...field}
        property={writingProperty(engine.block, field.block, name)}
        label={t(`property.${name}` satisfies TranslationKey)}
        precision={2}
      />
    </SectionRow>
  )
})

const VerticalAlignmentRow = followsDesign<RowProps & BlockSubject>(function VerticalAlignmentRow({
  engine: { block: api },
  block,
  isDisabled,
}) {
  const emit = useUIEventEmit()
  // Looked up once per render, so that the value shown and the value written belong to the same
  // property.
  const property = writingProperty(api, block, 'verticalAlignment')
  return (
    <ChoiceRow
      label="property.textAlignment.vertical"
      choices={verticalAlignments}
      value={api.getEnum(block, property)}
      isDisabled={isDisabled}
      onChange={(value) => {
        api.setEnum(block, property, value)
        emit('action.property.update')
      }}
    />
  )
})
