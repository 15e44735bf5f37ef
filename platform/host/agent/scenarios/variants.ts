import { randomUUID } from 'node:crypto'
import type { DesignPlan } from '../../design/plan/DesignPlan'
import { palettes } from '../../design/plan/palettes'
import type { Script } from '../chooseScript'
import type { Step, VariantPlan } from '../Turn'
import { script } from '../turns'

/** Three other ways to make the same design: they differ in colours, order and picture, so that one sees a difference. */
function variantsOf(plan: DesignPlan, batch: string): readonly VariantPlan[] {
  const others = palettes.filter(({ name }) => name !== plan.palette.name)
  const [first, ...rest] = plan.motifs
  const ways: readonly (readonly [name: string, change: Partial<DesignPlan>])[] = [
    ['Other colours', { palette: others[plan.seed % others.length] }],
    ['Turned around', { seed: plan.seed + 1 }],
    [
      'New picture',
      { motifs: [...rest, first], palette: others[(plan.seed + 3) % others.length], seed: plan.seed + 2 },
    ],
  ]
  return ways.map(([name, change], index) => ({
    id: `${batch}:${index + 1}`,
    name,
    plan: { ...plan, ...change, pictures: [] },
  }))
}

export function buildVariants(plan: DesignPlan, oneFails: boolean): Script {
  const batch = randomUUID()
  const variants = variantsOf(plan, batch)
  return {
    script: script(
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
        text: 'Three variations lie beside the original. Pick one to put it in place; the original stays.',
      },
      { waitMs: 500, do: 'finish' },
    ),
  }
}
