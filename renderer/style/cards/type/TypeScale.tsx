/*
 * Lists the text styles that have a ratio of their own from largest to smallest, one `TypeRow`
 * each. Below them it offers a button for each optional role that the document has no text style
 * for, and pressing one sends a `textStyleAdd` edit. Whether relations are available decides on
 * the hint and on the plain look of the list.
 */
import type { TextStyle } from 'renderer/bridge'
import { optionalRoles, textRoleLabel, textStyleOf } from '../../document'
import { useRelations } from '../../panel/relations'
import type { TypeCardProps } from './TypeCard'
import { TypeRow } from './TypeRow'
import { AddButton, SectionTitle, sampleGround } from './typeCardParts'

/**
 * The filter narrows to this type, which lets the sort subtract ratios without a check for null.
 */
type Rated = TextStyle & { readonly ratio: number }

interface TypeScaleProps
  extends Pick<TypeCardProps, 'kitId' | 'canvas' | 'scheme' | 'busy' | 'onEdit' | 'onEditStyle'> {
  readonly stated: readonly TextStyle[]
}

/** The text styles by size, and those that can still be added. */
export function TypeScale({ stated, ...inputs }: TypeScaleProps) {
  const { canvas, scheme, busy, onEdit } = inputs
  const relations = useRelations()
  // Styles that are the same as another are left out. Equal ratios keep their order, as the sort
  // is stable.
  const scale = stated
    .filter((style): style is Rated => style.ratio !== null && !style.sameAs)
    .toSorted((a, b) => b.ratio - a.ratio)
  // This is -Infinity for an empty scale, but then no row is rendered to use it.
  const largest = Math.max(...scale.map(({ ratio }) => ratio))
  // Asks the document and not `scale`, so a style left out of the list for want of a ratio is not
  // offered by that alone.
  const missingRoles = optionalRoles.filter((role) => !textStyleOf(canvas, role))
  return (
    <section>
      <SectionTitle hint={relations ? 'relative to body text' : undefined}>Scale</SectionTitle>
      <div
        className={`style-type-scale${relations ? '' : ' style-type-scale--plain'}`}
        style={sampleGround(canvas, scheme)}
      >
        {scale.map((style) => (
          <TypeRow key={style.id} {...inputs} style={style} typefaces={canvas.fonts.length > 0} largest={largest} />
        ))}
        {!scale.length && <p className="style-map-empty">No text sizes in this style yet.</p>}
      </div>
      {missingRoles.length > 0 && (
        <div className="style-paragraph-row">
          <span className="style-map-empty">No {missingRoles.map(textRoleLabel).join(' or ')} in this style.</span>
          <span>
            {missingRoles.map((role) => (
              <AddButton
                key={role}
                text={`Add ${textRoleLabel(role)}`}
                disabled={busy}
                onClick={() => onEdit({ op: 'textStyleAdd', role })}
              />
            ))}
          </span>
        </div>
      )}
    </section>
  )
}
