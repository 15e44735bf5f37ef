/*
 * Puts a picker and a palette on top of one `ColorPropertyState`. The setters of that state make
 * no undo step, so the picker sends its changes through `useRecordedEdit`: `write` may run many
 * times during a drag, and `end` closes them into one step. A spot colour replaces the picker with
 * a box that can convert it, after which the normal picker applies if the state allows it.
 */
import { type Color, isRGBAColor, isSpotColor, type SpotColor } from 'editor-kit/api'
import { parseHexColor, rgbaToCss, toSRGBColors } from 'editor-kit/ui/design-rules'
import { ColorBox, EyeDropperButton, Separator } from 'editor-kit/ui/design-system'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import {
  ColorMismatchNotice,
  ColorSelection,
  InspectorSection,
  useColorModeMismatch,
  useEditorConfig,
  useRecordedEdit,
  useUIEventEmit,
} from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { observer } from 'mobx-react-lite'
import { ColorPalettes } from './ColorPalettes'
import type { ColorPropertyState } from './ColorPropertyState'

interface ColorPanelProps {
  readonly state: ColorPropertyState
  readonly isDisabled: boolean
}

/** Edits one colour: by hand, or by taking it from a palette. */
export const ColorPanel = observer(function ColorPanel({ state, isDisabled }: ColorPanelProps) {
  // Has to match the two early returns of `ColorPicker`: a spot colour shows something even
  // without `showPicker`. If they differed, the separator could stand alone or be missing.
  const hasPicker = state.showPicker || isSpotColor(state.color)
  return (
    <>
      <ColorPicker state={state} isDisabled={isDisabled} />
      {hasPicker && state.showLibrary && <Separator />}
      {state.showLibrary && <ColorPalettes state={state} isDisabled={isDisabled} />}
    </>
  )
})

/** A drag, or a typed value, is one undo step. */
const ColorPicker = observer(function ColorPicker({ state, isDisabled }: ColorPanelProps) {
  const t = useTranslate()
  const engine = useEditorEngine()
  const { editor } = engine
  const emit = useUIEventEmit()
  const edit = useRecordedEdit(engine, {
    capture: state.captureColor,
    record: () => emit('action.property.update'),
  })
  // What remains in `gradient` is spread onto `ColorSelection` first, so that the wrapped setters
  // given after it win over the bare ones.
  const { color, setColor, isPropertyEnabled, showPicker, includeAlpha, ...gradient } = state
  const mismatch = useColorModeMismatch(color)
  const isLocked = isDisabled || !isPropertyEnabled
  /** A change that is no gesture. */
  const change = (next: typeof color) => {
    // Written and ended at once, since a click or a conversion has no release that would end the
    // step later.
    edit.write(() => setColor(next))
    edit.end()
  }
  // Wraps a setter so that its writes belong to the running edit, without ending it; `onRelease`
  // does that. The callers below wrap a setter only if it exists, so that a missing one stays
  // missing for `ColorSelection`.
  const recorded =
    <Value,>(write: ((value: Value) => void) | undefined) =>
    (value: Value) =>
      edit.write(() => write?.(value))

  // Both returns come after the hooks, because a conversion turns a spot colour into another kind
  // while this component stays mounted.
  if (isSpotColor(color)) return <SpotColorSection color={color} isDisabled={isLocked} onConvert={change} />
  if (!showPicker) return null

  const pickFromScreen = (hex: string) => {
    // The screen gives no transparency, so the present one is kept: picking red over a colour with
    // `a` 0.5 gives red with 0.5. Where there is no alpha to keep, 1 is used.
    const picked = { ...parseHexColor(hex), a: isRGBAColor(color) ? color.a : 1 }
    // The colour keeps its space: anything but RGBA is CMYK at this point, so the picked value is
    // converted before it is written.
    change(isRGBAColor(color) ? picked : editor.convertColorToColorSpace(picked, 'CMYK'))
  }
  // A mismatch locks the selection but not the notice, whose conversion is the way out of it.
  const { isMismatch } = mismatch
  return (
    <InspectorSection>
      <ColorSelection
        {...gradient}
        name="color-input"
        inline
        showHeader={false}
        color={color}
        setColor={(next) => void edit.write(() => setColor(next))}
        setColorMode={gradient.setColorMode && recorded(gradient.setColorMode)}
        onGradientStopsChange={gradient.onGradientStopsChange && recorded(gradient.onGradientStopsChange)}
        setGradientControlPoints={gradient.setGradientControlPoints && recorded(gradient.setGradientControlPoints)}
        convertColorSpace={(given, space) => editor.convertColorToColorSpace(given, space)}
        includeAlpha={includeAlpha}
        isDisabled={isDisabled || isMismatch}
        isPropertyEnabled={isPropertyEnabled && !isMismatch}
        onRelease={edit.end}
        actionEnd={
          <EyeDropperButton
            onPick={pickFromScreen}
            tooltip={t('component.eyeDropper.button.tooltip')}
            isDisabled={isLocked}
          />
        }
      />
      <ColorMismatchNotice
        mismatch={mismatch}
        onConvert={(space) => change(editor.convertColorToColorSpace(color, space))}
      />
    </InspectorSection>
  )
})

interface SpotColorSectionProps {
  readonly color: SpotColor
  readonly isDisabled: boolean
  readonly onConvert: (color: Color) => void
}

/** Spot colours come from a palette; only what they are converted to can be mixed. */
function SpotColorSection({ color, isDisabled, onConvert }: SpotColorSectionProps) {
  const t = useTranslate()
  // The conversion and the preview both need the engine's editor, as a spot colour is known by its
  // name.
  const { editor } = useEditorEngine()
  const { ui } = useEditorConfig()
  // The base URL is joined without a slash: `/assets/` gives
  // `/assets/spot-color-indicator-xl.svg`, so it has to end in one. Without a base URL the bare
  // file name is used.
  return (
    <InspectorSection>
      <ColorBox
        colorName={color.name}
        colorReference={color.externalReference}
        previewColor={rgbaToCss(toSRGBColors(color, editor))}
        colorSpaceLabel={t('common.spotColor')}
        indicatorUrl={`${ui?.baseURL ?? ''}spot-color-indicator-xl.svg`}
        buttonLabel={t('action.convertToCMYK')}
        isDisabled={isDisabled}
        onClick={() => onConvert(editor.convertColorToColorSpace(color, 'CMYK'))}
      />
    </InspectorSection>
  )
}
