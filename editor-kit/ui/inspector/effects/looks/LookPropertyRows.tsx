/*
 * Shows one row for each property of an effect or blur, with a color control for colors and a
 * slider for the rest. The engine names the properties, orderedProperties picks and sorts them,
 * and lookPropertyKey gives the translation key for each label. Color controls take that key as it
 * is, while sliders take the translated text.
 */
import type { BlockId } from 'editor-kit/module'
import { followsDesign } from 'editor-kit/ui/frame'
import { useTranslate } from 'editor-kit/ui/translations'
import { PropertyColorInspector } from '../../color'
import { lookPath, lookPropertyKey } from './lookLabels'
import { PropertySliderRow } from './PropertySliderRow'

/** Where the engine's order isn't the one in which a person sets them. */
const effectPropertyOrder: Readonly<Record<string, readonly string[]>> = {
  'effect/recolor': ['fromColor', 'colorMatch', 'brightnessMatch', 'smoothness', 'toColor'],
  'effect/green_screen': ['fromColor', 'colorMatch', 'smoothness', 'spill'],
}

/** The own properties of an effect or a blur, in the order of their rows. */
function orderedProperties(type: string, all: readonly string[]): readonly string[] {
  const path = lookPath(type)
  // The slash at the end keeps out a look whose name merely begins the same.
  const own = all.filter((property) => property.startsWith(`${path}/`))
  const first = (effectPropertyOrder[path] ?? []).map((name) => `${path}/${name}`)
  // Listed names that the engine doesn't report drop out, and unlisted ones follow in engine
  // order: spill, other, fromColor of a green screen become fromColor, spill, other.
  return [...first.filter((property) => own.includes(property)), ...own.filter((property) => !first.includes(property))]
}

interface LookPropertyRowsProps {
  /** An effect or a blur. */
  readonly look: BlockId
  readonly isDisabled?: boolean
}

export const LookPropertyRows = followsDesign<LookPropertyRowsProps>(function LookPropertyRows(props) {
  const { engine, look, isDisabled = false } = props
  const api = engine.block
  const t = useTranslate()
  // Comes after the hook, which has to run on every render.
  if (!api.isValid(look)) return null
  const type = api.getType(look)
  return orderedProperties(type, api.findAllProperties(look)).map((property) => {
    const label = lookPropertyKey(type, property)
    return api.getPropertyType(property) === 'Color' ? (
      <PropertyColorInspector.Control
        key={property}
        block={look}
        property={property}
        i18nLabelString={label}
        i18nDescriptionString={`${label}.description`}
        isDisabled={isDisabled}
      />
    ) : (
      <PropertySliderRow key={property} block={look} property={property} label={t(label)} isDisabled={isDisabled} />
    )
  })
})
