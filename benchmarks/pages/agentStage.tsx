/*
 * Shows one of three scenes on demand, so that the stage can be compared with a page that hardly
 * does anything. All scenes go through one React root, which the first call of `show` creates.
 */
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { AgentStage, DraftingField, GenerationStage, LiveDraft, StageStatus } from 'renderer/chat/stage'
import 'renderer/interface'

const pictures = [1, 4 / 5, 16 / 9, 9 / 16].map((ratio, index) => ({ key: `image:${index}`, ratio }))
const generation = { phase: 'generating', items: pictures }

/** A page on which one dot moves; the stage as it is while a design's first pictures are made; the same, closed. */
type Scene = 'dot' | 'stage' | 'closed'

let root: ReturnType<typeof createRoot> | undefined

export function show(scene: Scene): void {
  // Keeping the root lets `stage` turn into `closed` by a change of `open` on the same mounted
  // component, instead of a new one.
  root ??= createRoot(document.body.appendChild(document.createElement('div')))
  const content =
    scene === 'dot' ? (
      <canvas width={8} height={8} ref={moveDot} />
    ) : (
      <AgentStage open={scene === 'stage'}>
        <DraftingField />
        <StageStatus active stage={generation} />
        <LiveDraft prompt="A poster called Summer Jazz Night" compact />
        <GenerationStage active drafting stage={generation} />
      </AgentStage>
    )
  flushSync(() => root?.render(content))
}

function moveDot(canvas: HTMLCanvasElement | null) {
  const context = canvas!.getContext('2d')!
  let frame = 0
  const step = (time: number) => {
    context.clearRect(0, 0, 8, 8)
    context.fillRect((time / 100) % 8, 0, 2, 2)
    frame = requestAnimationFrame(step)
  }
  frame = requestAnimationFrame(step)
  // React calls this when the canvas goes; without it the dot's loop would run on beneath the next
  // scene.
  return () => cancelAnimationFrame(frame)
}
