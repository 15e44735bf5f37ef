/*
 * Draws a button that names the kind of fill a block has, with a popover of the kinds that may
 * take its place. The fill is read from the engine on each render, so no copy of it is kept here.
 * Choosing an item closes the popover and hands the work to changeFillType; the UI event goes out
 * just when that answers true.
 */
import { isVideoCapableMode } from 'editor-kit/ui/design-rules'
import { Button, Menu, Popover, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { type BlockSubject, followsDesign, useLegacySceneModeChecks, useUIEventEmit } from 'editor-kit/ui/frame'
import { useConfigurationStore } from 'editor-kit/ui/stores'
import { useTranslate } from 'editor-kit/ui/translations'
import { changeFillType, kindOfFill } from './changeFillType'
import { readFill } from './fillProperties'
import { FillPreviewThumbnail } from './media/FillPreviewThumbnail'

interface Props extends BlockSubject {
  readonly isDisabled: boolean
}

/**
 * This order is the order of the menu. The kind also ends the feature key, the button's name and
 * the translation key, so renaming one touches all three.
 */
const kinds = [
  { kind: 'video', icon: '@zelvan/Video' },
  { kind: 'image', icon: '@zelvan/Image' },
  { kind: 'color', icon: '@zelvan/ColorFill' },
] as const

/** Shows whether a block is filled with a colour, a picture or a video, and changes that. */
export const FillTypeMenu = followsDesign<Props>(function FillTypeMenu({ engine, block, isDisabled }) {
  const t = useTranslate()
  const { feature } = useEditorSDK()
  const emit = useUIEventEmit()
  const { colorPickerColorMode: colorMode } = useConfigurationStore()
  // Used twice: it hides the video item, and changeFillType needs it to decide whether a page's
  // duration source is set anew.
  const allowsVideo = isVideoCapableMode(engine.scene.getMode(), useLegacySceneModeChecks())
  const fill = readFill(engine.block, block)
  // A 'gradient/radial' fill finds the 'color' entry, since kindOfFill counts gradients as
  // colours. Without a match the button has no words.
  const current = kinds.find(({ kind }) => kind === kindOfFill(fill?.type ?? ''))
  // The present kind stays on offer; choosing it makes changeFillType return false, so no event
  // follows.
  const offered = kinds.filter(
    ({ kind }) => feature.isEnabled(`zv.zelvan.fill.${kind}`) && (kind !== 'video' || allowsVideo),
  )
  return (
    <Popover placement="bottom-end">
      {(trigger, { isOpen }) => (
        <Tooltip label={t('component.contentFill.options.description')} paused={isOpen}>
          <Button
            {...trigger}
            name="change-fill-type"
            variant="plain"
            icon={current?.kind === 'color' ? current.icon : <FillPreviewThumbnail block={block} />}
            trailingIcon={isOpen ? '@zelvan/TriangleUp' : '@zelvan/TriangleDown'}
            isDisabled={isDisabled}
          >
            {current && t(`component.contentFill.${current.kind}`)}
          </Button>
        </Tooltip>
      )}
      {({ closePopover }) => (
        <Menu.Container aria-label={t('component.contentFill.options')}>
          {offered.map(({ kind, icon }) => (
            <Menu.Item key={kind}>
              <Button
                name={`${kind}-fill`}
                variant="plain"
                icon={icon}
                onClick={() => {
                  closePopover()
                  if (changeFillType(engine, block, kind, { colorMode, allowsVideo })) emit('action.fillType.change')
                }}
              >
                {t(`component.contentFill.${kind}`)}
              </Button>
            </Menu.Item>
          ))}
        </Menu.Container>
      )}
    </Popover>
  )
})
