import { formatRgb, interpolate } from 'culori'
import { Element, isTag } from 'domhandler'
import { append } from 'domutils'

/** Browsers mix these as the eye does, and not by their numbers. */
const isMixedByEye = (color: string): boolean => /^(?:color|oklab|oklch|lab|lch)\(/i.test(color)

const steps = 8

/**
 * Puts stops between those of gradients whose colours are mixed by eye: other programs know one way to mix alone. `written` has the
 * colours of stops as the drawing gives them.
 */
export function addSteps(written: ReadonlyMap<Element, string>): void {
  for (const [stop, color] of written) {
    const next = nextStop(stop)
    const other = next && written.get(next)
    if (!next || !other || !(isMixedByEye(color) || isMixedByEye(other))) continue
    const mix = interpolate([color, other], 'oklab')
    const [from, to] = [offsetOf(stop), offsetOf(next)]
    const [thick, thin] = [opacityOf(stop), opacityOf(next)]
    for (let step = steps - 1; step > 0; step--) {
      const part = step / steps
      const attributes = {
        offset: String(from + (to - from) * part),
        'stop-color': formatRgb({ ...mix(part), alpha: 1 }),
        'stop-opacity': String(thick + (thin - thick) * part),
      }
      append(stop, new Element(stop.name, attributes))
    }
  }
}

function nextStop(stop: Element): Element | undefined {
  let next = stop.next
  while (next && !isTag(next)) next = next.next
  return next ?? undefined
}

const offsetOf = ({ attribs: { offset = '0' } }: Element): number =>
  Number.parseFloat(offset) / (offset.trim().endsWith('%') ? 100 : 1) || 0

const opacityOf = ({ attribs: { style = '', 'stop-opacity': own = '1' } }: Element): number =>
  Number.parseFloat(/stop-opacity:([\d.]+)/.exec(style)?.[1] ?? own)
