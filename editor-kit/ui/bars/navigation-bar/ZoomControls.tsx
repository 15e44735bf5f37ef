/*
 * Shows the present zoom on a button that opens a menu of zoom choices, with a step out and a step
 * in on either side where the bar is wide. What can be chosen, and whether it is possible just
 * now, comes from `zoomChoices` on each rendering; the components here only turn a choice into a
 * button or a menu row and run it.
 */
import {
  Button,
  ButtonGroup,
  Icon,
  isSmallViewport,
  Menu,
  Popover,
  Separator,
  Tooltip,
  useContainerSize,
} from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, useRolePermission } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { Fragment } from 'react'
import { wideBar } from './HistoryControls'
import { type ZoomChoice, zoomChoices } from './zoomChoices'

/** How near the design is, and the ways to come nearer. */
export const ZoomControls = followsDesign(function ZoomControls({ engine }) {
  const t = useTranslate()
  const { actions, feature } = useEditorSDK()
  // A narrow bar loses the two step buttons but not the steps, as the last group of the menu
  // repeats them.
  const isWide = useContainerSize('embedViewport').width >= wideBar
  const mayZoom = useRolePermission('editor/zoom')
  const root = engine.scene.get()
  // Stands after the hooks, whose order must not change between renderings, and before
  // `zoomChoices`, which needs a scene.
  if (root === null || !mayZoom || !feature.isEnabled('zv.zelvan.navigation.zoom')) return null

  const { zoomIn, zoomOut, groups, now } = zoomChoices(engine, root, actions, t)
  return (
    <div data-cy="zoom-controls">
      <ButtonGroup>
        {isWide && <ZoomStep name="zoom-out" icon="@zelvan/ZoomOut" choice={zoomOut} />}
        <Popover placement="bottom" noContentPadding>
          {(trigger, { isOpen }) => (
            <Tooltip label={t('component.zoom.options')}>
              <Button
                {...trigger}
                name="zoomOptions"
                aria-label={`${now} – ${t('component.zoom.options')}`}
                trailingIcon={isOpen ? '@zelvan/TriangleUp' : '@zelvan/TriangleDown'}
              >
                {now}
              </Button>
            </Tooltip>
          )}
          {({ closePopover }) => (
            <Menu.Container aria-label={t('component.zoom.options')}>
              {groups.map((choices, index) => (
                <Fragment key={choices[0]?.label}>
                  {index > 0 && <Separator />}
                  {choices.map((choice) => (
                    <ZoomItem key={choice.label} choice={choice} onDone={closePopover} />
                  ))}
                </Fragment>
              ))}
            </Menu.Container>
          )}
        </Popover>
        {isWide && <ZoomStep name="zoom-in" icon="@zelvan/ZoomIn" choice={zoomIn} />}
      </ButtonGroup>
    </div>
  )
})

interface ZoomStepProps {
  readonly name: string
  readonly icon: string
  readonly choice: ZoomChoice
}

/**
 * Shows an icon alone, so the label has to serve both as tooltip and as the name read out.
 */
const ZoomStep = ({ name, icon, choice: { label, isDisabled, run } }: ZoomStepProps) => (
  <Tooltip label={label}>
    <Button name={name} icon={icon} aria-label={label} isDisabled={isDisabled} onClick={() => void run()} />
  </Tooltip>
)

function ZoomItem({ choice, onDone }: { readonly choice: ZoomChoice; readonly onDone: () => void }) {
  const t = useTranslate()
  const { label, keys, isChecked, isDisabled, run } = choice
  // An `isChecked` of `false` still makes a checkbox row, so automatic fitting keeps its kind when
  // it is off; only a choice without the property becomes a plain row.
  const Item = isChecked === undefined ? Menu.Item : Menu.ItemCheckbox
  // Part of the name read out, in small viewports too, where the visible keys are left away. For
  // `shift+2` the eye gets `⇧2`.
  const shortcut = keys ? t('component.zoom.shortcut', { shortcut: keys }) : ''
  return (
    <Item {...(isChecked !== undefined && { checked: isChecked })}>
      <Button
        name={label}
        variant="plain"
        aria-label={`${label} ${shortcut}`.trim()}
        isDisabled={isDisabled}
        onClick={() => {
          // Not waited for: the menu closes at once, even if the action is still under way.
          void run()
          onDone()
        }}
      >
        {isChecked && <Icon icon="@zelvan/Checkmark" />}
        {label}
        {keys && !isSmallViewport() && <kbd>{keys.replace('shift+', '⇧')}</kbd>}
      </Button>
    </Item>
  )
}
