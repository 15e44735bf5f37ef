import { inTurn } from 'basics/lists'
import { type CSSProperties, useEffect, useState } from 'react'
import { cssUrl } from '../cssUrl'
import { useMotion } from '../motion'
import './GenerationPlan.css'
import { planArrangements, planBlocks, planPageSize } from './planArrangements'

interface GenerationPlanProps {
  /** The page's width divided by its height. */
  readonly ratio: number
  readonly height: number
  /** The room for the page; 0 while it isn't known. */
  readonly width: number
  /** Pictures that tint the blocks. */
  readonly tones: readonly string[]
}

const cycle = 3400

/** A mock page whose blocks try one arrangement after the other while the agent plans the layout. */
export function GenerationPlan({ ratio, height, width, tones }: GenerationPlanProps) {
  const motion = useMotion()
  const [count, setCount] = useState(0)
  useEffect(() => {
    if (motion !== 'moving') return
    const timer = setInterval(() => setCount((count) => count + 1), cycle)
    return () => clearInterval(timer)
  }, [motion])

  const { name, overlaid, blocks } = inTurn(planArrangements, motion === 'still' ? 0 : count)
  const toneOf: Partial<Record<string, string>> = { image: tones[0], chip: tones[1] ?? tones[0] }
  return (
    <div className="generation-plan">
      <div
        className="generation-plan-page"
        data-arrangement={name}
        data-overlaid={!!overlaid}
        style={planPageSize(ratio, height, width)}
      >
        {planBlocks.map((block) => {
          const [left, top, width, height] = blocks[block].map((percent) => `${percent}%`)
          const tone = toneOf[block]
          const style = { left, top, width, height, '--tone': tone && cssUrl(tone) } as CSSProperties
          return <div key={block} className={`generation-plan-block is-${block}`} style={style} />
        })}
      </div>
    </div>
  )
}
