/*
 * Adds a colour to a style or takes one out, each time giving a new document. A colour stands in
 * two places that must agree: the flat list of swatches, and the families under each scheme in
 * `colorUse`. Both edits therefore rewrite both places in the one document that they return.
 */
import { schemeIds, swatchId, uniqueId } from 'renderer/style/document'
import { Refusal } from '../../Refusal'
import { found } from '../refusals'
import { forgetSwatch } from './followColors'
import type { HostEditTable } from './HostEditTable'

export const colorEdits: HostEditTable<'colorAdd' | 'colorRemove'> = {
  colorAdd: (document, { name, hex }) => {
    // Ramps count as taken too, because the new id serves as swatch id, ramp and family key at
    // once.
    const id = uniqueId(
      document.swatches.flatMap((swatch) => [swatch.id, swatch.ramp]),
      'new-color',
    )
    const family = {
      id,
      key: id,
      colors: [id],
      tier: 'available' as const,
      note: null,
      roleNote: '',
      ramp: id,
      rampName: name,
      name,
    }
    return {
      ...document,
      swatches: [
        ...document.swatches,
        {
          id,
          ramp: id,
          step: '',
          name,
          hex: hex.toLowerCase(),
          roles: [],
          semanticRoles: [],
          found: null,
          provisional: false,
        },
      ],
      colorUse: Object.fromEntries(
        schemeIds(document).map((scheme) => [scheme, [...(document.colorUse[scheme] ?? []), family]]),
      ),
    }
  },
  colorRemove: (document, { ramp, step }) => {
    const id = swatchId(ramp, step)
    const swatch = found(document.swatches, (each) => each.id === id, 'colour')
    if (swatch.roles.length) throw new Refusal(`${swatch.name} is in use as a colour of the scheme.`)
    const rest = forgetSwatch(document, id)
    return {
      ...rest,
      swatches: rest.swatches.filter((each) => each.id !== id),
      colorUse: Object.fromEntries(
        Object.entries(rest.colorUse).map(([scheme, families]) => [
          scheme,
          families.flatMap((family) => {
            // A family keyed by the removed colour takes its first remaining one: colours a and b
            // with key a become b with key b. A family left without colours goes.
            const colors = family.colors.filter((color) => color !== id)
            const [first] = colors
            return first ? [{ ...family, colors, key: family.key === id ? first : family.key }] : []
          }),
        ]),
      ),
    }
  },
}
