/*
 * Draws the palette as a row of buttons: one for each colour family, then one for each graphic
 * that serves as a surface. A family's width follows its tier, and its shades appear as small
 * marks within the button. Clicks go through the sheet's shared selection, which in turn decides
 * what is marked as selected. Names are written on the colours themselves, so their ink is chosen
 * from what lies beneath them.
 */
import type { CSSProperties } from 'react'
import type { ColorFamily, StyleDocument, StyleGraphic, Swatch } from 'renderer/bridge'
import { brandFileUrl } from 'renderer/rules'
import { colorTiers, isSameSelection, type PaletteFamily, paletteFamilies, surfaceGraphics } from '../../document'
import { patternCss } from '../pattern/PatternLayoutSwitch'
import { Placeholder } from '../sheet/Placeholder'
import { useSheet, useTarget } from '../sheet/SheetContext'
import { inkOn, swatchEdge } from '../swatchEdge'

interface PaletteProps {
  readonly document: StyleDocument | null
  readonly scheme: string
}

/** The style's colours, each as wide as designs use it. */
export function Palette({ document, scheme }: PaletteProps) {
  if (!document?.swatches.length) {
    return (
      <div className="sc-palette is-pending" data-part="colors">
        <Placeholder part="colors" ratio={1.8} />
      </div>
    )
  }
  return (
    // biome-ignore lint/a11y/useSemanticElements: no form
    <div className="sc-palette" role="group" aria-label="Palette" data-part="colors">
      {paletteFamilies(document, scheme).map((entry) => (
        <FamilySwatch key={entry.family.id} {...entry} shades={shadesOf(document, entry.family)} />
      ))}
      {surfaceGraphics(document).map((graphic) => (
        <GraphicSwatch key={graphic.index} graphic={graphic} />
      ))}
    </div>
  )
}

/**
 * Keeps the family's order and skips ids for which the document has no swatch.
 */
const shadesOf = ({ swatches }: StyleDocument, { colors }: ColorFamily): readonly Swatch[] =>
  colors.flatMap((id) => swatches.find((swatch) => swatch.id === id) ?? [])

interface FamilySwatchProps extends PaletteFamily {
  /**
   * All colours of the family, the one that fills the button among them if the family lists it.
   */
  readonly shades: readonly Swatch[]
}

function FamilySwatch({ family, swatch: { id, hex }, shades }: FamilySwatchProps) {
  const { onSelect, selection } = useSheet()
  // The button selects the swatch that stands for the family, by that swatch's id and not the
  // family's.
  const { isSelected, ...activation } = useTarget({ kind: 'swatch', id })
  // The span serves as flex-grow, so widths are shares of the row: a span of 3 grows three times
  // as much as one of 1. A tier that is not in the list counts as 1.
  const share = colorTiers.find((tier) => tier.id === family.tier)?.span ?? 1
  return (
    <button
      type="button"
      className={`sc-swatch${isSelected ? ' is-selected' : ''}`}
      style={{ flexGrow: share, background: hex, color: inkOn(hex) }}
      data-tier={family.tier}
      data-edge={swatchEdge(hex)}
      aria-label={`Edit ${family.name} ${hex}`}
      aria-pressed={isSelected}
      title={`${family.name} ${hex.toUpperCase()}`}
      {...activation}
    >
      {shades.length > 1 && (
        <span className="sc-swatch-shades" aria-hidden="true">
          {shades.map((shade) => (
            // biome-ignore lint/a11y/useKeyWithClickEvents: the family's inspector leads to every shade by keyboard
            // biome-ignore lint/a11y/noStaticElementInteractions: the family's inspector leads to every shade by keyboard
            <span
              key={shade.id}
              className={isSameSelection(selection, { kind: 'swatch', id: shade.id }) ? 'is-selected' : undefined}
              style={{ background: shade.hex }}
              title={`${shade.name} ${shade.hex.toUpperCase()}`}
              onClick={(event) => {
                // The mark lies inside the family's button, whose own click would otherwise follow
                // and select the family's swatch instead of this shade.
                event.stopPropagation()
                onSelect({ kind: 'swatch', id: shade.id })
              }}
            />
          ))}
        </span>
      )}
      <span className="sc-swatch-name">{family.name}</span>
      <span className="sc-swatch-hex">{hex.toUpperCase()}</span>
    </button>
  )
}

function GraphicSwatch({ graphic }: { readonly graphic: StyleGraphic }) {
  const { styleId } = useSheet()
  const { index, name, kind } = graphic
  // Graphics are selected by index, colours by id.
  const { isSelected, ...activation } = useTarget({ kind: 'graphic', index })
  return (
    <button
      type="button"
      className={`sc-swatch sc-swatch--graphic${isSelected ? ' is-selected' : ''}`}
      style={graphicCss(graphic, styleId)}
      aria-label={`Edit ${name}`}
      aria-pressed={isSelected}
      title={name}
      {...activation}
    >
      <span className="sc-swatch-name">{name}</span>
      <span className="sc-swatch-hex">{kind === 'gradient' ? 'Gradient' : 'Texture'}</span>
    </button>
  )
}

function graphicCss(graphic: StyleGraphic, styleId: string): CSSProperties {
  const { kind, stops, angle, files, fit } = graphic
  if (kind === 'gradient') {
    // Without an angle the gradient runs from top to bottom, which is 180 degrees in CSS as well.
    // The same default is used for the ink below, and the two have to agree.
    const background = `linear-gradient(${angle ?? 180}deg, ${(stops ?? []).join(', ')})`
    return { background, color: inkOnGradient(graphic) }
  }
  // Anything but a gradient is drawn from its first file; the others are not used here.
  return patternCss(files[0] && brandFileUrl(styleId, files[0]), fit)
}

/** The name stands at the top left: near the gradient's start when it runs away from there. */
function inkOnGradient({ stops, angle }: StyleGraphic): string | undefined {
  // CSS counts angles clockwise from upwards, so a gradient runs towards (sin, -cos) on a screen
  // whose y axis points down.
  const turn = ((angle ?? 180) * Math.PI) / 180
  // The sign tells whether the gradient leads away from the top left corner. At 180 degrees it is
  // -1 - 0 = -1, so the first stop lies under the name; at 0 degrees it is 1 - 0 = 1, and the last
  // one does.
  const under = stops?.at(Math.cos(turn) - Math.sin(turn) < 0 ? 0 : -1)
  // Only hex stops are judged. For other notations, or without stops, no colour is set and the
  // button keeps the one from its stylesheet.
  return under?.startsWith('#') ? inkOn(under) : undefined
}
