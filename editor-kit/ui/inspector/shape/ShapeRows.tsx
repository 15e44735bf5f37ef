/*
 * Decides what can be changed about a shape and draws a row for each such thing. `shapeOffers`
 * answers from the enabled features and the kind of block, and is separate so that the section
 * around the rows can ask it too. `ShapeRows` then narrows the number fields to properties that
 * the shape really has. Block and shape are two engine objects: permission is asked of the block,
 * while type and numbers belong to the shape.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { isPageBlock } from 'editor-kit/ui/design-rules'
import { Button, GenericLabel, SectionRow, Tooltip } from 'editor-kit/ui/design-system'
import { useEditorSDK } from 'editor-kit/ui/editor-context'
import { followsDesign, PropertyNumberInput, replacePanelId } from 'editor-kit/ui/frame'
import { type TranslationKey, useTranslate } from 'editor-kit/ui/translations'
import { LineWidthInput } from '../stroke'
import { CornerRadiusControl } from './corners/CornerRadiusControl'
import type { ShapeSubject } from './selectedShape'

interface Props extends ShapeSubject {
  /** Called before one goes on elsewhere. */
  readonly onLeave?: () => void
}

/**
 * Keyed by the end of the engine's type: `//zv.zelvan.ozm/shape/star` without the prefix is
 * `star`, which gives `block.star`. A type not listed here falls back to `block.shape`.
 */
const names: Readonly<Record<string, TranslationKey>> = {
  rect: 'block.rect',
  ellipse: 'block.ellipse',
  polygon: 'block.polygon',
  star: 'block.star',
  line: 'block.line',
  vector_path: 'block.vector_path',
}

const typePrefix = '//zv.zelvan.ozm/shape/'

/**
 * Each name serves twice, in the feature `shape.options.<name>` and in the label
 * `property.<name>`, so a new entry needs both. The counts are whole numbers from 3 to 12, and the
 * inner diameter goes from 0.1 to 1 in steps of 0.05.
 */
const numbers = [
  { name: 'points', property: 'shape/star/points', spec: { min: 3, max: 12, step: 1, precision: 0 } },
  {
    name: 'innerDiameter',
    property: 'shape/star/innerDiameter',
    spec: { min: 0.1, max: 1, step: 0.05, precision: 2 },
  },
  { name: 'sides', property: 'shape/polygon/sides', spec: { min: 3, max: 12, step: 1, precision: 0 } },
] as const

/** What can be changed about a shape in this editor. */
export function shapeOffers(
  { feature }: Pick<ReturnType<typeof useEditorSDK>, 'feature'>,
  engine: TrelvoEngine,
  { block, shape }: ShapeSubject,
) {
  const { block: api } = engine
  const has = (name: string) => feature.isEnabled(`zv.zelvan.${name}`, { engine })
  // A line cannot be exchanged for another shape unless its block is a page. Replacing further
  // needs both the general feature and the one for shapes.
  const isFree = api.getType(shape) !== `${typePrefix}line` || isPageBlock(engine, block)
  return {
    replacing: isFree && has('replace') && has('replace.shape'),
    numbers: numbers.filter(({ name }) => has(`shape.options.${name}`)),
    corners: has('shape.options.cornerRadius'),
    lineWidth: api.isLineOrigin(block) && has('shape.options.lineWidth'),
    editing: has('shape.edit'),
  }
}

/** The rows about a shape, in the inspector and below the bar. */
export const ShapeRows = followsDesign<Props>(function ShapeRows({ engine, block, shape, onLeave }) {
  const t = useTranslate()
  const trelvo = useEditorSDK()
  const { block: api } = engine
  const offers = shapeOffers(trelvo, engine, { block, shape })
  const isDisabled = !api.isAllowedByScope(block, 'shape/change')
  // The features say nothing about the shape at hand. With all of them enabled, a star has no
  // `shape/polygon/sides` among its properties, so the row for sides is left out.
  const own = api.findAllProperties(shape)
  const editPath = () => {
    // Runs first, so that whoever shows these rows can put itself away before the edit mode
    // changes. It is optional, and without it the mode changes just the same.
    onLeave?.()
    engine.editor.setEditMode('Vector')
  }
  return (
    <>
      {offers.replacing && (
        <SectionRow>
          <GenericLabel isDisabled={isDisabled}>{t('input.shape')}</GenericLabel>
          <Tooltip label={t('action.shape.replace')}>
            <Button
              name="changeShape"
              data-cy="change-shape"
              trailingIcon="@zelvan/ChevronRight"
              isDisabled={isDisabled}
              onClick={() => {
                // The same order as in `editPath`: leave first, then open the panel for replacing.
                onLeave?.()
                trelvo.ui.openPanel(replacePanelId, { payload: { replaceIntent: 'shape' } })
              }}
            >
              {t(names[api.getType(shape).slice(typePrefix.length)] ?? 'block.shape')}
            </Button>
          </Tooltip>
        </SectionRow>
      )}
      {offers.numbers
        .filter(({ property }) => own.includes(property))
        .map(({ name, property, spec }) => (
          <SectionRow key={name}>
            <PropertyNumberInput
              {...spec}
              block={shape}
              property={property}
              label={t(`property.${name}`)}
              isDisabled={isDisabled}
            />
          </SectionRow>
        ))}
      {offers.corners && <CornerRadiusControl />}
      {offers.lineWidth && <LineWidthInput />}
      {offers.editing && (
        <SectionRow>
          <GenericLabel isDisabled={isDisabled}>{t('property.vector')}</GenericLabel>
          <Button name="vectorEditPath" data-cy="vector-edit-path" isDisabled={isDisabled} onClick={editPath}>
            {t('action.vectorEdit.editPath')}
          </Button>
        </SectionRow>
      )}
    </>
  )
})
