/*
 * Puts the parts of the background box together: first the colour control and, while the
 * background is enabled, the fields for padding and radius. In a bar these fields move into a
 * popover behind a button, elsewhere they stand right below the colour. The section wraps the same
 * row with a title.
 */
import { Button, Popover, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import {
  type BlockRowProps,
  type BlockSubject,
  type ControlProps,
  followsDesign,
  InspectorSection,
  selectionControl,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { selectedWithBackground, TextBackgroundColorInspector } from './TextBackgroundColorInspector'
import { TextBackgroundControls } from './TextBackgroundControls'

/** The box behind the selected text: its colour and, while there is one, its size and corners. */
export const TextBackgroundRow = selectionControl({
  findSubject: selectedWithBackground,
  scope: 'text/character',
  Control: followsDesign<BlockSubject & ControlProps>(function TextBackgroundParts({
    engine: { block: api },
    block,
    inBar = false,
    isDisabled = false,
  }) {
    // The colour control checks for a path by itself, through its isAllowedByScope; the size
    // fields have no such check and must be told here.
    const box = { block, inBar, isDisabled: isDisabled || api.getTextOnPath(block) !== null }
    return (
      <>
        <TextBackgroundColorInspector.Control inBar={inBar} deniedByScopeBehavior={inBar ? 'hide' : 'disable'} />
        {api.isBackgroundColorEnabled(block) &&
          (inBar ? <TextBackgroundOptions {...box} /> : <TextBackgroundControls {...box} />)}
      </>
    )
  }),
})

/**
 * The fields get inBar in the popover too, which leaves out the gap they otherwise keep for a
 * property toggle.
 */
function TextBackgroundOptions(box: BlockRowProps) {
  const label = useTranslate()('property.textBackground.options.description')
  return (
    <Popover placement="bottom">
      {(trigger, { isOpen }) => (
        <Tooltip label={label} paused={isOpen}>
          <Button
            {...trigger}
            name="text-background-options"
            aria-label={label}
            variant="plain"
            icon="@zelvan/MoreOptionsHorizontal"
            isDisabled={box.isDisabled}
          />
        </Tooltip>
      )}
      {() => <TextBackgroundControls {...box} inBar />}
    </Popover>
  )
}

export const TextBackgroundSection = followsDesign(function TextBackgroundSection() {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  // Asked before the section is drawn, so that no title shows without the feature.
  if (!feature.isEnabled('zv.zelvan.text.background')) return null
  return (
    <InspectorSection title={t('property.textBackground')}>
      <TextBackgroundRow />
    </InspectorSection>
  )
})
