/*
 * Plans three variants of a design and the steps that build them. The variants are fixed first and
 * queued together under one batch id; then each in turn grows page by page and is saved, before a
 * closing message and the finish.
 */
import { randomUUID } from 'node:crypto'
import type { DesignPlan, Translated } from '../../design/plan/DesignPlan'
import { palettes } from '../../design/plan/look/palettes'
import type { Step, VariantPlan } from '../Turn'
import { script } from '../turns'

const names: Translated<readonly [colors: string, turned: string, picture: string]> = {
  en: ['Other colours', 'Turned around', 'New picture'],
  de: ['Andere Farben', 'Umgedreht', 'Neues Bild'],
}

/** Three other ways to show the same design: they differ in colours, order and picture, so that one sees a difference. */
function variantsOf({ palette, seed, texts: { language } }: DesignPlan, batch: string): readonly VariantPlan[] {
  const [colors, turned, picture] = names[language]
  // The present palette is left out, so a recoloured variant can't look like the original. The
  // seed picks from the rest and repeats for the same design: with 5 others and seed 7, the first
  // variant takes index 2 and the third (7 + 3) % 5 = 0.
  const others = palettes.filter(({ name }) => name !== palette.name)
  return [
    { id: `${batch}:1`, name: colors, palette: others[seed % others.length] },
    { id: `${batch}:2`, name: turned, isTurned: true },
    { id: `${batch}:3`, name: picture, palette: others[(seed + 3) % others.length], hasNewPicture: true },
  ]
}

/**
 * `oneFails` lets the second variant, the turned one, grow all its pages and then end as failed;
 * the closing text counts two instead of three to match.
 */
export function buildVariants(plan: DesignPlan, oneFails: boolean): readonly Step[] {
  const batch = randomUUID()
  const variants = variantsOf(plan, batch)
  return script(
    { waitMs: 600, do: 'work', label: 'Preparing variations' },
    { waitMs: 600, do: 'queueVariants', batch, variants },
    { waitMs: 300, do: 'work', label: 'Building variations' },
    ...variants.map((variant, index) => [
      ...plan.pages.map((_, page): Step => ({ waitMs: 700, do: 'growVariant', variant, page })),
      { waitMs: 300, do: 'saveVariant', variant, phase: 'saving' } as const,
      { waitMs: 500, do: 'saveVariant', variant, phase: oneFails && index === 1 ? 'failed' : 'ready' } as const,
    ]),
    {
      waitMs: 300,
      do: 'write',
      text:
        plan.texts.language === 'de'
          ? `${oneFails ? 'Zwei' : 'Drei'} Varianten liegen neben dem Original. Wähl eine aus, und sie kommt an seine Stelle; das Original bleibt.`
          : `${oneFails ? 'Two' : 'Three'} variations lie beside the original. Pick one to put it in place; the original stays.`,
    },
    { waitMs: 500, do: 'finish' },
  )
}
