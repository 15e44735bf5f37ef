import { ownValue } from 'basics/records'
import type { AssetDefinition, ResultAsset } from 'editor-kit/module'
import { styleSources } from './sources'

/** Text styles that can stand for the roles of the kit's text presets, the best first. Body text stands for them all. */
const candidates: Readonly<Record<string, readonly string[]>> = {
  title: ['display', 'heading'],
  headline: ['heading', 'display'],
  subtitle: ['lead', 'heading'],
  subline: ['lead', 'heading'],
  callout: ['lead', 'heading'],
  paragraph: ['body'],
  quote: ['quote'],
  kicker: ['eyebrow'],
  source: ['small'],
}

/** What the style has for one of the kit's own text presets. */
export function presetForKitText(presets: readonly AssetDefinition[], kitId: string): ResultAsset | undefined {
  const [, role = ''] = /^zv\.zelvan\.text\..+\.([^.]+)$/.exec(kitId) ?? []
  const ids = ownValue(candidates, role)
  if (!ids) return undefined
  const [found] = [...ids, 'body'].flatMap((id) => presets.find((preset) => preset.id === id) ?? [])
  return found && { ...found, label: found.label?.en, tags: found.tags?.en, context: { sourceId: styleSources.text } }
}
