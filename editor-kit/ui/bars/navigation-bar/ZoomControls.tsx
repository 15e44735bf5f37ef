import type { TrelvoEngine } from 'editor-kit/engine'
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

const [nearest, farthest] = [32, 0.125]

interface Choice {
  readonly label: string
  readonly run: () => unknown
  readonly keys?: string
  readonly isDisabled?: boolean
  readonly isChecked?: boolean
}

/** How near the design is, and the ways to come nearer. */
export const ZoomControls = followsDesign(function ZoomControls({ engine }: { readonly engine: TrelvoEngine }) {
  const t = useTranslate()
  const { actions, feature } = useEditorSDK()
  const isWide = useContainerSize('embedViewport').width >= wideBar
  const mayZoom = useRolePermission('editor/zoom')
  const { scene, block } = engine
  const current = scene.get()
  if (current === null || !mayZoom || !feature.isEnabled('zv.zelvan.navigation.zoom')) return null

  const zoom = scene.getZoomLevel() / devicePixelRatio
  const isAutoFit = scene.isZoomAutoFitEnabled(current)
  const selected = block.findAllSelected()
  const animated = { animate: true }
  const still = { animate: false }
  const zoomIn = {
    label: t('component.zoom.in'),
    run: () => actions.run('zoom.in', animated),
    isDisabled: zoom >= nearest,
  }
  const zoomOut = {
    label: t('component.zoom.out'),
    run: () => actions.run('zoom.out', animated),
    isDisabled: zoom <= farthest,
  }
  const to = (percentage: number, keys?: string): Choice => ({
    label: t('component.zoom.to', { percentage }),
    run: () => actions.run('zoom.toLevel', percentage / 100, still),
    keys,
  })
  const groups: readonly (readonly Choice[])[] = [
    [
      {
        label: t('component.zoom.autoFit'),
        run: () => actions.run('zoom.toPage', { page: 'current', autoFit: true, ...still }),
        isChecked: isAutoFit,
      },
    ],
    [
      {
        label: t('component.zoom.fitPage'),
        run: () => scene.getCurrentPage() !== null && actions.run('zoom.toPage', still),
      },
      {
        label: t('component.zoom.fitSelection'),
        run: () => actions.run('zoom.toSelection', { ...still, padding: 40 }),
        isDisabled: selected.length !== 1,
      },
    ],
    [to(200), to(100, 'shift+2'), to(50)],
    [
      { ...zoomIn, keys: '+' },
      { ...zoomOut, keys: '-' },
    ],
  ]
  const label = isAutoFit ? t('component.zoom.label.auto') : `${Math.round(100 * zoom)}%`
  const step = (name: string, icon: string, choice: Choice) => (
    <Tooltip label={choice.label}>
      <Button
        name={name}
        icon={icon}
        aria-label={choice.label}
        isDisabled={choice.isDisabled}
        onClick={() => void choice.run()}
      />
    </Tooltip>
  )
  return (
    <div data-cy="zoom-controls">
      <ButtonGroup>
        {isWide && step('zoom-out', '@zelvan/ZoomOut', zoomOut)}
        <Popover placement="bottom" noContentPadding>
          {(trigger, { isOpen }) => (
            <Tooltip label={t('component.zoom.options')}>
              <Button
                {...trigger}
                name="zoomOptions"
                aria-label={`${label} – ${t('component.zoom.options')}`}
                trailingIcon={isOpen ? '@zelvan/TriangleUp' : '@zelvan/TriangleDown'}
              >
                {label}
              </Button>
            </Tooltip>
          )}
          {({ closePopover }) => (
            <Menu.Container aria-label={t('component.zoom.options')}>
              {groups.map((choices, index) => (
                <Fragment key={choices[0].label}>
                  {index > 0 && <Separator />}
                  {choices.map((choice) => (
                    <ZoomItem key={choice.label} choice={choice} onDone={closePopover} />
                  ))}
                </Fragment>
              ))}
            </Menu.Container>
          )}
        </Popover>
        {isWide && step('zoom-in', '@zelvan/ZoomIn', zoomIn)}
      </ButtonGroup>
    </div>
  )
})

function ZoomItem({ choice, onDone }: { readonly choice: Choice; readonly onDone: () => void }) {
  const t = useTranslate()
  const { label, keys, isChecked, isDisabled, run } = choice
  const Item = isChecked === undefined ? Menu.Item : Menu.ItemCheckbox
  const shortcut = keys ? t('component.zoom.shortcut', { shortcut: keys }) : ''
  return (
    <Item {...(isChecked !== undefined && { checked: isChecked })}>
      <Button
        name={label}
        variant="plain"
        aria-label={`${label} ${shortcut}`.trim()}
        isDisabled={isDisabled}
        onClick={() => {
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
