import type { View } from 'renderer/rules'
import { Watched } from './Watched'

/** Where the person is, and whether they have gone on while something slow was loading. */
export class Navigation {
  readonly view = new Watched<View>('Create')
  /** Where the workspace's back button leads. */
  readonly backView = new Watched<View>('Create')
  private moves = 0

  /** Counts as a move. The answer tells later whether it is still the last one. */
  begin(): () => boolean {
    const own = ++this.moves
    return () => own === this.moves
  }

  show(view: View): void {
    this.view.set(view)
  }

  openEditorView(): void {
    if (this.view.current !== 'Editor') this.backView.set(this.view.current)
    this.view.set('Editor')
  }
}
