/*
 * Shows the page format as a row in the inspector or as a button in a bar, and both lead to one
 * panel. What the panel is for travels as an intent in its payload, from which the panel finds its
 * target pages. Those go to the form for sizes and, found afresh, to the presets. The row can also
 * flip the orientation without the panel.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { formatMeasure, getUnitSuffix } from 'editor-kit/ui/design-rules'
import { Button, GenericLabel, joinLabels, reportUncaughtError, SectionRow, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK, useEngineFacade } from 'editor-kit/ui/editor-context'
import {
  AssetPresetSection,
  type ControlProps,
  followsDesign,
  inspectorFamily,
  Panel,
  useEditorConfig,
  usePanelPayload,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { useEffect } from 'react'
import { applyPreset, flipOrientation } from './changeFormat'
import styles from './PageResize.module.css'
import { PageSizeForm } from './PageSizeForm'
import { findSelectedPages, findTargets, type PageResizeIntent } from './pageFormat'

interface Props {
  readonly engine: TrelvoEngine
  readonly scene: BlockId
}

interface IntentProps {
  /** The selected pages by default. */
  readonly intent?: PageResizeIntent
}

/**
 * Opening, closing, reading the payload and registering the panel all go by this id, so they have
 * to share it.
 */
export const pageResizePanelId = '//zv.zelvan.panel/inspector/pageResize'

/**
 * Chooses between row and button by inBar, once the pages meant have been checked. A single page
 * among them that may not be resized hides the control in either form.
 */
const PageResizeControl = followsDesign(function PageResizeControl(props: Props & ControlProps & IntentProps) {
  const { engine, scene, inBar = false, intent = 'selectedPages', onClick } = props
  const t = useTranslate()
  const { ui } = useEditorSDK()
  const { block, editor } = engine
  const selected = findSelectedPages(engine)
  const isOpen = ui.isPanelOpen(pageResizePanelId)
  const isElsewhere = editor.getEditMode() !== 'Transform'
  // This stands above the early returns, as hooks must run in the same order at each drawing. So
  // the panel also closes when the control itself draws nothing.
  useEffect(() => {
    if (isOpen && isElsewhere) ui.closePanel(pageResizePanelId)
  }, [ui, isOpen, isElsewhere])

  // Without a selection the current page stands in, so that the inspector's row still has a page
  // whose permission can be checked.
  const meant = intent === 'allPages' ? engine.scene.getPages() : selected.length > 0 ? selected : currentPage(engine)
  // The length counts because every() is true for an empty list, which would allow a resize of no
  // pages.
  const isAllowed = meant.length > 0 && meant.every((page) => block.isAllowedByScope(page, 'layer/resize'))
  if (!isAllowed || (inBar && selected.length === 0)) return null
  // Of several selected pages the row shows the first. With none it gets undefined and reads the
  // dimensions of the scene.
  if (!inBar) return <PageFormatRow scene={scene} page={selected[0]} />
  const label = t('component.pageResize.label')
  return (
    <Tooltip label={label}>
      <Button
        name={label}
        data-cy="page-resize-button"
        variant="plain"
        icon="@zelvan/PageResize"
        onClick={() => {
          onClick?.()
          // Only a panel in front is closed by the click. One that is open but not in front goes
          // on to openPanel below.
          if (ui.isPanelInFront(pageResizePanelId)) return ui.closePanel(pageResizePanelId)
          // The panel closes itself in other modes.
          editor.setEditMode('Transform')
          ui.openPanel(pageResizePanelId, { payload: { intent } })
        }}
      >
        {label}
      </Button>
    </Tooltip>
  )
})

/**
 * An empty list in place of null lets the caller treat the result like a selection, and it then
 * fails the check of the length.
 */
function currentPage({ scene }: TrelvoEngine): readonly BlockId[] {
  const page = scene.getCurrentPage()
  return page === null ? [] : [page]
}

/** The size of a page, or that of the design's pages, and its orientation. */
const PageFormatRow = followsDesign(function PageFormatRow({
  engine,
  scene,
  page,
}: Props & { readonly page: BlockId | undefined }) {
  const t = useTranslate()
  const place = { trelvo: useEditorSDK(), facade: useEngineFacade() }
  const { block } = engine
  const [width, height] =
    page === undefined
      ? [block.getFloat(scene, 'scene/pageDimensions/width'), block.getFloat(scene, 'scene/pageDimensions/height')]
      : [block.getFrameWidth(page), block.getFrameHeight(page)]
  // The same text is shown on the button and begins its accessible label, so both name the same
  // size.
  const size = `${formatMeasure(width)} × ${formatMeasure(height)} ${getUnitSuffix(engine.scene.getDesignUnit())}`
  // Equal sides count as portrait here, but the flip is disabled for them anyway.
  const isLandscape = width > height
  // Metadata is text, and applyPreset writes it as 'true' or 'false', hence the comparison with a
  // string. Pages without the key can be flipped.
  const isFixed =
    block.hasMetadata(scene, 'fixedOrientation') && block.getMetadata(scene, 'fixedOrientation') === 'true'
  // The label names the orientation that a flip leads to, while the icon shows the present one. At
  // 800 by 600 the label says portrait and the icon is the landscape one.
  const flipped = t(`property.orientation.${isLandscape ? 'portrait' : 'landscape'}`)
  return (
    <SectionRow className={styles.row}>
      <GenericLabel>{t('input.preset')}</GenericLabel>
      <Tooltip label={t('input.preset.tooltip')}>
        <Button
          name="FormatSelect"
          trailingIcon="@zelvan/ChevronRight"
          aria-label={joinLabels(size, t('input.preset.description'))}
          onClick={() => place.trelvo.ui.openPanel(pageResizePanelId, { payload: { intent: 'selectedPages' } })}
        >
          {size}
        </Button>
      </Tooltip>
      <Tooltip label={t('property.orientation.flip')}>
        <Button
          name="toggleOrientation"
          className={styles.flip}
          centered
          variant="plain"
          icon={`@zelvan/OrientationToggle${isLandscape ? 'Landscape' : 'Portrait'}`}
          aria-label={t('property.orientation.description', { orientation: flipped })}
          isDisabled={width === height || isFixed}
          onClick={() => {
            // The sides are passed as they are and swapped by flipOrientation, so 800 by 600
            // becomes 600 by 800. Nothing awaits the promise, so a failure has to be caught here.
            flipOrientation(place, width, height).catch(reportUncaughtError)
          }}
        />
      </Tooltip>
    </SectionRow>
  )
})

const PageResizePanelContent = followsDesign(function PageResizePanelContent({ engine }: Props) {
  const t = useTranslate()
  const place = { trelvo: useEditorSDK(), facade: useEngineFacade() }
  // Unless the flag is exactly true, findTargets passes over the selection and takes the pages of
  // the whole design.
  const allowsDifferentFormats = useEditorConfig().featureFlags?.differentPageFormats === true
  const { intent = 'selectedPages' } = usePanelPayload(pageResizePanelId) as IntentProps
  // This is a function so that a preset goes to the pages that are targets when it is applied, not
  // to those of the last drawing.
  const find = () => findTargets(engine, intent, allowsDifferentFormats)
  const targets = find()
  const count = targets.pages.length
  // One target gets the singular title, whether it is selected or not. With two of three pages
  // selected and different formats allowed, the title is the one for selected pages, with a count
  // of 2.
  const title = count === 1 ? 'labelSinglePage' : targets.isSelection ? 'labelSelectedPages' : 'labelAllPages'
  return (
    <>
      <Panel.Header>
        <Panel.Title>{t(`component.pageResizePanel.${title}`, { count })}</Panel.Title>
      </Panel.Header>
      <Panel.Content>
        <PageSizeForm targets={targets} />
        <AssetPresetSection entryId="zv.zelvan.pagePresets" onApply={(asset) => applyPreset(place, find(), asset)} />
      </Panel.Content>
    </>
  )
})

/** The format of pages: written by hand, taken from the usual ones, or turned on its side. */
export const PageResizeInspector = inspectorFamily<Omit<Props, 'engine'>, IntentProps>({
  // The root is tested before the pages are asked for, so a design without a scene ends here
  // early. A feature that is switched off or a scene without pages gives no subject either.
  findSubject({ engine: { scene }, isEnabled }) {
    const root = scene.get()
    return root !== null && isEnabled('zv.zelvan.page.resize') && scene.getPages().length > 0
      ? { scene: root }
      : undefined
  },
  Control: PageResizeControl,
  PanelContent: PageResizePanelContent,
  panel: { id: pageResizePanelId, 'data-cy': 'page-resize-panel' },
})

/** The same for every page of the design, in a bar. */
export const ResizeAllPages = () => <PageResizeInspector.Control inBar intent="allPages" />
