import { type EditorConfig, setupFacts } from 'configurations'
import { sceneOf, type TrelvoEngine } from 'editor-kit'

/** An empty scene of the kind that the setup works with. */
export function startScene({ scene }: TrelvoEngine, { setup }: Pick<EditorConfig, 'setup'>): void {
  scene.create()
  if (setupFacts[setup].kind === 'film') scene.setMode('Video')
}

/** The page that a design begins with when nobody has made anything yet. */
export function createBlankFirstPage(engine: TrelvoEngine, { page: size, artboards }: EditorConfig): void {
  const { block } = engine
  const { width, height } = artboards?.[0] ?? size
  const page = block.create('page')
  block.setSize(page, width, height)
  block.appendChild(sceneOf(engine), page)
}
