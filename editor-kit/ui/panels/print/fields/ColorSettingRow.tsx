/*
 * Draws a labelled row with a preview of a colour and the means to choose another. The colour is
 * held by the caller, which passes it in and receives changes through setColor. The engine's
 * editor serves both the preview and the conversion between colour spaces.
 */
import type { Color } from 'editor-kit/api'
import { toSRGBColors } from 'editor-kit/ui/design-rules'
import { ColorPreviewField, Field, SectionRow } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { ColorSelection, PropertyToggleGap } from 'editor-kit/ui/frame'

interface ColorSettingRowProps {
  readonly name: string
  readonly label: string
  readonly color: Color
  readonly setColor: (color: Color) => void
  readonly onRelease?: () => void
}

/** The colour of something that helps while one designs. */
export function ColorSettingRow({ name, label, color, setColor, onRelease }: ColorSettingRowProps) {
  // The preview needs sRGB, whatever space the colour is given in, so toSRGBColors gets this
  // editor along with it.
  const { editor } = useEditorSDK().engine
  return (
    <SectionRow>
      <Field name={name} label={label}>
        <ColorPreviewField name={name} label={label} aria-label={label} previewColor={toSRGBColors(color, editor)}>
          <ColorSelection
            name={name}
            color={color}
            setColor={setColor}
            convertColorSpace={(given, space) => editor.convertColorToColorSpace(given, space)}
            includeAlpha
            onRelease={onRelease}
          />
        </ColorPreviewField>
      </Field>
      <PropertyToggleGap />
    </SectionRow>
  )
}
