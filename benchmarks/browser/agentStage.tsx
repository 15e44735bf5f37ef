import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { AgentStage, DraftingField, GenerationStage, LiveDraft, StageStatus } from 'renderer/chat/stage'
import 'renderer/interface'

const pictures = [1, 4 / 5, 16 / 9, 9 / 16].map((ratio, index) => ({ key: `image:${index}`, ratio }))
const generation = { phase: 'generating', items: pictures }

/** Fills the page with the stage as it is while the first pictures of a design are made. Answers how to close it. */
export default function showStage(): void {
  const root = createRoot(document.body.appendChild(document.createElement('div')))
  const draw = (open: boolean) =>
    flushSync(() =>
      root.render(
        <AgentStage open={open}>
          <DraftingField />
          <StageStatus active stage={generation} />
          <LiveDraft prompt="A poster called Summer Jazz Night" compact />
          <GenerationStage active drafting stage={generation} />
        </AgentStage>,
      ),
    )
  draw(true)
  Object.assign(window, { closeStage: () => draw(false) })
}
