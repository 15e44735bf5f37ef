/*
 * Puts a temporary text block where a page's title stands, has the `Text` mode edit it, and writes
 * what was typed back as the page's name. `begin` opens the session and enters the mode; a change
 * to another mode runs `end`, which takes the helper away again. Undo and the removal of the page
 * therefore only switch the mode. While a session is open, each layout puts the helper back over
 * the title.
 */
import { select, selectedBlocks } from '../blocks'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import { invert, mapPoint } from '../geometry'
import { designType } from '../schema'
import { pageTitles, titleSize } from './pageTitles'

interface Session {
  readonly page: Block
  readonly field: Block
  readonly selectedBefore: readonly Block[]
}

/**
 * Lets a person type a page's name where its title stands. The text that is edited meanwhile is a helper of the kind
 * `pageTitle`, by which the interface knows that nothing of the design is selected.
 */
export class TitleTyping {
  private session: Session | undefined
  private readonly engine: Engine

  constructor(engine: Engine) {
    this.engine = engine
    const { blocks, frame, histories, modes } = engine
    modes.onChange.add(() => {
      if (modes.canvas !== 'Text') this.end()
    })
    histories.beforeUndo.add(() => this.leave())
    blocks.observe({
      removed: (block) => {
        if (block === this.session?.page) this.leave()
      },
    })
    frame.on('layout', () => this.place())
  }

  get page(): Block | undefined {
    return this.session?.page
  }

  get field(): Block | undefined {
    return this.session?.field
  }

  begin(page: Block): void {
    const { blocks, modes, permissions, settings } = this.engine
    if (!settings.get('page/title/canEdit') || !permissions.allows(page, 'text/edit')) return
    const field = blocks.createHelper(designType('text'))
    blocks.write(field, 'kind', 'pageTitle')
    blocks.write(field, 'scopes', page.values.scopes)
    blocks.write(field, 'text/text', page.values.name)
    blocks.write(field, 'fill/solid/color', settings.get('page/title/color'))
    // The former selection has to be read before the field takes its place below.
    this.session = { page, field, selectedBefore: selectedBlocks(blocks) }
    this.place()
    select(blocks, [field])
    modes.set('Text')
  }

  private leave(): void {
    if (this.session) this.engine.modes.set('Transform')
  }

  private end(): void {
    const { session } = this
    if (!session) return
    // Cleared first, so that `page`, `field` and `place` no longer answer for a helper that is
    // about to go.
    this.session = undefined
    const { blocks, histories } = this.engine
    const { field, page, selectedBefore } = session
    // A name is one line: a break and the spaces around it become one space.
    const name = field.values['text/text'].replace(/\s*[\n\u2028]\s*/g, ' ').trim()
    if (selectedBlocks(blocks).includes(field))
      select(
        blocks,
        selectedBefore.filter((block) => blocks.has(block)),
      )
    blocks.remove(field)
    // An empty or unchanged name leaves the page as it was and adds no step to undo.
    if (!blocks.has(page) || !name || name === page.values.name.trim()) return
    blocks.write(page, 'name', name)
    histories.addStep()
  }

  /** Keeps the text where the title was and as large on the screen, however the view moves. */
  private place(): void {
    if (!this.session) return
    const { field, page } = this.session
    const { blocks, geometry, sceneToCanvas, viewpoint, zoomPerUnit } = this.engine
    const title = pageTitles(this.engine).find((title) => title.page === page)
    const toScene = invert(sceneToCanvas)
    if (!title || !toScene) return
    // Scene units to a screen pixel. With a pixel ratio of 2 and 4 device pixels to a unit it is
    // 0.5, and the font of 12 becomes 6 units.
    const pixel = viewpoint.pixelRatio / zoomPerUnit
    blocks.write(field, 'text/fontSize', titleSize.font * pixel)
    const { x, y } = mapPoint(toScene, title.place)
    blocks.write(field, 'x', x)
    blocks.write(field, 'y', y + (titleSize.height * pixel - geometry.size(field).height) / 2)
  }
}
