/*
 * Lets a person choose, tune, switch off and remove the blur of a block. The control in the
 * inspector and the panel both read the block's blur through `blurOf`, so they agree on when there
 * is none. The panel lists the blur types offered by the look assets; choosing one puts a new blur
 * on the block, and resetting destroys the current one. The on/off state is set on the block, not
 * on the blur.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import {
  type BlockSubject,
  type ControlProps,
  followsDesign,
  inspectorFamily,
  PanelControl,
  selectedBlock,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { type Translate, useTranslate } from 'editor-kit/ui/translations'
import { InspectorLibrary, LookPanel, LookPropertyRows, lookLabel, useLookAssets, useThumbnails } from '../effects'

const panelId = '//zv.zelvan.panel/inspector/blur'

/** Nothing while a block has none. */
function blurOf(api: TrelvoEngine['block'], block: BlockId): BlockId | undefined {
  // The id that the engine returns may not be valid, so callers test for undefined instead of
  // checking the id themselves.
  const blur = api.getBlur(block)
  return api.isValid(blur) ? blur : undefined
}

/**
 * A blur that is switched off still shows its type here, since the label doesn't look at the
 * enabled state.
 */
const blurLabel = (t: Translate, api: TrelvoEngine['block'], blur: BlockId | undefined) =>
  blur === undefined ? t('common.select') : lookLabel(t, api.getType(blur))

/** How a block's picture is blurred. */
export const BlurInspector = inspectorFamily({
  findSubject: selectedBlock('zv.zelvan.blur', (api, block) => api.supportsBlur(block)),
  scope: 'appearance/blur',
  Control: followsDesign<BlockSubject & ControlProps>(function BlurControl({
    engine: { block: api },
    block,
    ...control
  }) {
    const t = useTranslate()
    const blur = blurOf(api, block)
    const valueLabel = blurLabel(t, api, blur)
    return (
      <PanelControl
        {...control}
        panelId={panelId}
        name="blur"
        icon="@zelvan/Blur"
        label={t('input.blur')}
        description={t('input.blur.tooltip')}
        describesRow
        valueLabel={valueLabel}
        isActive={blur !== undefined}
        toggle={
          blur === undefined
            ? undefined
            : {
                label: valueLabel,
                isEnabled: api.isBlurEnabled(block),
                // Switching off keeps the blur and its settings, unlike a reset.
                setEnabled: (isEnabled) => api.setBlurEnabled(block, isEnabled),
              }
        }
      />
    )
  }),
  PanelContent: followsDesign<BlockSubject>(function BlurPanelContent({ engine, block }) {
    const t = useTranslate()
    const emit = useUIEventEmit()
    const api = engine.block
    const blur = blurOf(api, block)
    const isOn = blur !== undefined && api.isBlurEnabled(block)
    const isDenied = !api.isAllowedByScope(block, 'appearance/blur')
    // Switch and reset need both the permission and a blur. The list below is disabled by the
    // permission alone, or nobody could choose a first blur.
    const isFixed = isDenied || blur === undefined
    // Destroying the blur makes its id invalid, which `blurOf` reads as no blur. Shared by the
    // panel's reset button and a click on the active type.
    const reset = () => {
      if (blur === undefined) return
      api.destroy(blur)
      emit('action.property.reset')
    }
    return (
      <LookPanel
        name="blur"
        title={t('input.blur')}
        valueLabel={blurLabel(t, api, blur)}
        isOff={blur !== undefined && !isOn}
        setEnabled={(isEnabled) => api.setBlurEnabled(block, isEnabled)}
        isToggleDisabled={isFixed}
        isResetDisabled={isFixed || !isOn}
        onReset={reset}
      >
        <BlurTypeList
          blur={blur}
          isDisabled={isDenied}
          onReset={reset}
          onChoose={(type) => {
            // Builds a fresh blur even if the block has one, so values set on the former blur
            // aren't carried over.
            api.setBlur(block, api.createBlur(type))
            emit('action.image.blur')
          }}
        />
      </LookPanel>
    )
  }),
  panel: { id: panelId, 'data-cy': 'blur-subinspector-panel' },
})

interface BlurTypeListProps {
  readonly blur: BlockId | undefined
  readonly isDisabled: boolean
  /**
   * Called when the type that is already active is clicked.
   */
  readonly onReset: () => void
  /**
   * Gets the `blurType` from the asset's meta data, in the form that `createBlur` takes.
   */
  readonly onChoose: (type: string) => void
}

const BlurTypeList = followsDesign<BlurTypeListProps>(function BlurTypeList(props) {
  const { engine, blur, isDisabled, onReset, onChoose } = props
  const t = useTranslate()
  // Until there are assets the list is empty.
  const assets = useLookAssets(engine, 'zv.zelvan.blur') ?? []
  const thumbnailOf = useThumbnails(assets)
  const current = blur === undefined ? undefined : engine.block.getType(blur)
  const items = assets.flatMap((asset) => {
    // An asset that names no blur type can't be applied and is left out.
    if (!asset.meta?.blurType) return []
    const type = String(asset.meta.blurType)
    return {
      id: type,
      'data-cy': `blur-${type}`,
      uri: thumbnailOf(asset),
      label: lookLabel(t, type),
      // Works as a toggle, which needs `blurType` to be spelled just as `getType` returns it; the
      // active mark relies on the same match.
      onClick: () => (type === current ? onReset() : onChoose(type)),
    }
  })
  return (
    <InspectorLibrary items={items} activeId={current} isDisabled={isDisabled}>
      {blur !== undefined && <LookPropertyRows look={blur} isDisabled={isDisabled} />}
    </InspectorLibrary>
  )
})
