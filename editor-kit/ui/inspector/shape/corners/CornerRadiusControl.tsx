/*
 * Offers one number field for the corner radii of the selected shape and writes its value to each
 * of them. Which radii there are and how large they may get comes from cornerRadii, worked out
 * anew on each render. Writes go through one edit, closed by onChangeEnd.
 */
import { Field, SectionRow, StepperNumberField } from 'editor-kit/ui/design-system'
import { type ControlProps, followsDesign, lengthField, selectionControl, useBlockEdit } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { type ShapeSubject, selectedShape } from '../selectedShape'
import { maxCornerRadius, radiusProperties } from './cornerRadii'

/** Rounds all corners of the selected shape alike. */
export const CornerRadiusControl = selectionControl({
  findSubject: selectedShape,
  scope: 'shape/change',
  Control: followsDesign<ShapeSubject & ControlProps>(function CornerRadiusControl({
    engine,
    block,
    shape,
    isDisabled,
  }) {
    const label = useTranslate()('property.cornerRadius')
    const { block: api } = engine
    const properties = radiusProperties(api, block, shape)
    // Reads each radius on its own, since the corners may differ before the edit.
    const edit = useBlockEdit(engine, shape, 'action.property.update', () =>
      Object.fromEntries(properties.map((property) => [property, api.getFloat(shape, property)])),
    )
    // Corners of 4, 8, 0 and 2 show as 8. Without properties the maximum would be -Infinity, so it
    // is read after the check below.
    const read = () => Math.max(...properties.map((property) => api.getFloat(shape, property)))
    // Stands after the hooks, which React needs in the same order on each render.
    if (properties.length === 0) return null
    return (
      <SectionRow>
        <Field name="rounded-corners" label={label} isDisabled={isDisabled}>
          <StepperNumberField
            {...lengthField(engine, { min: 0, max: maxCornerRadius(api, block, shape) })}
            name="rounded-corners"
            propertyLabel={label}
            value={read()}
            onWrite={(radius) =>
              edit.write(() => {
                for (const property of properties) api.setFloat(shape, property, radius)
                return read()
              })
            }
            onChangeEnd={edit.end}
            isDisabled={isDisabled}
            inputProps={{ 'data-cy': 'rounded-corners' }}
          />
        </Field>
      </SectionRow>
    )
  }),
})
