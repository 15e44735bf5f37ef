/*
 * Lays a text on a curve and tunes how it runs there. The curve presets can show with or without a
 * path, while the other rows wait until there is one. The choice rows read the block on each
 * render and send their writes through one helper, which emits the update event. The reset in the
 * header takes back offset and direction alone; the path itself, the alignment and the position
 * stay as they are.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { Button, GenericLabel, Icon, SectionRow, Separator } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  type BlockSubject,
  type ButtonChoice,
  ChoiceRow,
  followsDesign,
  InspectorSection,
  Panel,
  PropertySlider,
  TextPathCurvePresets,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { horizontalAlignments } from '../alignment/HorizontalAlignmentRow'
import { verticalAlignments } from '../alignment/verticalAlignments'
import styles from './TextPathPanelContent.module.css'

interface Props extends BlockSubject {
  readonly engine: TrelvoEngine
}

/**
 * Built from the choices of the alignment row, under names of their own: 'Left' becomes
 * textOnPathAlignLeft. 'Justify' can be disabled for good here, because these buttons show only
 * for a text on a path, where the alignment row disables it as well.
 */
const alignments = horizontalAlignments.map((choice) => ({
  ...choice,
  name: `textOnPathAlign${choice.value}`,
  isDisabled: choice.value === 'Justify',
}))

/**
 * The same values under other names, so 'Top' becomes textOnPathPositionTop.
 */
const positions = verticalAlignments.map((choice) => ({ ...choice, name: `textOnPathPosition${choice.value}` }))

/**
 * The values are the flipped flag itself, so that a choice can be written without translation.
 * Both directions share one icon, which is mirrored by a style for the reversed one.
 */
const directions: readonly ButtonChoice<boolean>[] = [
  {
    value: false,
    name: 'textOnPathDirectionForward',
    icon: '@zelvan/RotateCW',
    label: 'property.textOnPath.direction.forward',
  },
  {
    value: true,
    name: 'textOnPathDirectionReversed',
    icon: <Icon icon="@zelvan/RotateCW" className={styles.mirrored} />,
    label: 'property.textOnPath.direction.reversed',
  },
]

export const TextPathPanelContent = followsDesign(function TextPathPanelContent({ engine, block }: Props) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const isOnPath = engine.block.getTextOnPath(block) !== null
  // The scope is asked for once and handed down. A part added to this panel has to take isDisabled
  // along, as the rows do not ask again.
  const isDisabled = !engine.block.isAllowedByScope(block, 'text/character')
  return (
    <>
      <Panel.Header action={<ResetButton block={block} isDisabled={isDisabled || !isOnPath} />}>
        <Panel.Title>{t('input.text.path')}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        <InspectorSection>
          {feature.isEnabled('zv.zelvan.text.path.curve') && (
            <>
              <SectionRow>
                <TextPathCurvePresets block={block} isDisabled={isDisabled} />
              </SectionRow>
              {isOnPath && <Separator />}
            </>
          )}
          {isOnPath && <PathRows block={block} isDisabled={isDisabled} />}
        </InspectorSection>
      </Panel.Content>
    </>
  )
})

interface PathPartProps extends Props {
  readonly isDisabled: boolean
}

const ResetButton = followsDesign(function ResetButton({ engine: { block: api }, block, isDisabled }: PathPartProps) {
  const label = useTranslate()('common.reset')
  const emit = useUIEventEmit()
  // A reset would change nothing at offset 0 without a flip, so the button is disabled then. An
  // offset of 0.2 or a reversed direction is enough to enable it.
  const isAtStart = api.getTextOnPathOffset(block) === 0 && !api.getTextOnPathFlipped(block)
  return (
    <Button
      name="reset"
      data-cy="reset-text-path"
      variant="plain"
      icon="@zelvan/Reset"
      isDisabled={isDisabled || isAtStart}
      onClick={() => {
        // Both writes come before the one event, so that the reset is reported once and with its
        // final state.
        api.setTextOnPathOffset(block, 0)
        api.setTextOnPathFlipped(block, false)
        emit('action.property.reset')
      }}
    >
      {label}
    </Button>
  )
})

/**
 * Each row hangs on a feature of its own, so they show independently of each other. The horizontal
 * alignment is read and written as one enum of the block, not by paragraph as in the alignment
 * row.
 */
const PathRows = followsDesign(function PathRows({ engine, block, isDisabled }: PathPartProps) {
  const t = useTranslate()
  const emit = useUIEventEmit()
  const { feature } = useEditorSDK()
  const { block: api } = engine
  // Turns a write into a change handler that emits the event after it. The type parameter lets it
  // serve the alignments as well as the boolean of the direction; its trailing comma keeps the
  // parser from taking it for a JSX tag. The offset slider and the button for editing the path do
  // not go through it.
  const recorded =
    <Value,>(write: (value: Value) => void) =>
    (value: Value) => {
      write(value)
      emit('action.property.update')
    }
  return (
    <>
      {feature.isEnabled('zv.zelvan.text.alignment') && (
        <ChoiceRow
          label="property.textAlignment.horizontal"
          choices={alignments}
          value={api.getEnum(block, 'text/horizontalAlignment')}
          isDisabled={isDisabled}
          onChange={recorded((value) => api.setEnum(block, 'text/horizontalAlignment', value))}
        />
      )}
      {feature.isEnabled('zv.zelvan.text.path.position') && (
        <ChoiceRow
          label="property.textOnPath.position"
          choices={positions}
          value={api.getEnum(block, 'text/verticalAlignment')}
          isDisabled={isDisabled}
          onChange={recorded((value) => api.setEnum(block, 'text/verticalAlignment', value))}
        />
      )}
      {feature.isEnabled('zv.zelvan.text.path.direction') && (
        <ChoiceRow
          label="property.textOnPath.direction"
          choices={directions}
          value={api.getTextOnPathFlipped(block)}
          isDisabled={isDisabled}
          onChange={recorded((isReversed) => api.setTextOnPathFlipped(block, isReversed))}
        />
      )}
      {feature.isEnabled('zv.zelvan.text.path.offset') && (
        <SectionRow>
          <PropertySlider
            block={block}
            property="text/pathOffset"
            label={t('property.textOnPath.offset')}
            min={-1}
            max={1}
            centered
            isDisabled={isDisabled}
          />
        </SectionRow>
      )}
      {feature.isEnabled('zv.zelvan.text.path.edit') && (
        <>
          <Separator />
          <SectionRow>
            <GenericLabel isDisabled={isDisabled}>{t('property.vector')}</GenericLabel>
            <Button
              name="textPathEditPath"
              data-cy="text-path-edit-path"
              centered
              isDisabled={isDisabled}
              onClick={() => engine.editor.setEditMode('Vector')}
            >
              {t('action.vectorEdit.editPath')}
            </Button>
          </SectionRow>
        </>
      )}
    </>
  )
})
