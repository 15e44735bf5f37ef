/*
 * Turns presses and hovering into selecting, moving, resizing and turning. Both look for a handle
 * first, then a block, then the grip of a page, and a press that meets none of these falls to the
 * ground. A press does little at once: it returns functions for a drag or a click to come, which
 * remember what was met. The selection itself is read from the blocks whenever it is needed, so a
 * drag has to select its target before it starts to move.
 */
import { select, selectedBlocks, setSelected } from '../../blocks'
import { isPage } from '../../canvas'
import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import type { Feedback } from '../Feedback'
import type { Hands } from '../Hands'
import { type Cursor, cursor, type Drag, type ModeInput, type Pointer, type Press } from '../ModeInput'
import type { MovementRules } from '../MovementRules'
import { isSelectable, type Met, pageAt, targetAt } from '../targets'
import { cursorOf, type Handle, handleAt, handlesOf, isAllowed } from './handles'
import { drawMarquee } from './marquee'
import { moveSelection } from './moveSelection'
import { openBlock } from './openBlock'
import type { PictureSwap } from './PictureSwap'
import { type PageGrip, pageGripAt } from './pageGrip'
import { resizeSelection } from './resizeSelection'
import { rotateSelection } from './rotateSelection'
import { cornersIn, frameOf, type SelectionFrame } from './SelectionFrame'

/** Selecting, moving, resizing and turning blocks. */
export class TransformInput implements ModeInput {
  private readonly engine: Engine
  private readonly hands: Hands
  private readonly feedback: Feedback
  private readonly rules: MovementRules
  private readonly swap: PictureSwap

  constructor(engine: Engine, hands: Hands, feedback: Feedback, rules: MovementRules, swap: PictureSwap) {
    this.engine = engine
    this.hands = hands
    this.feedback = feedback
    this.rules = rules
    this.swap = swap
  }

  press(pointer: Pointer): Press | undefined {
    // From the press on nothing counts as hovered, until the next hover sets it again.
    this.feedback.hovered = undefined
    const grabbed = this.grabbedAt(pointer)
    // The frame measured at the press goes on into the drag, while the selection is read again
    // there.
    if (grabbed) return { isHandle: true, drag: (start) => this.dragHandle(grabbed.handle, grabbed.frame, start) }
    const met = targetAt(this.engine, pointer.scene, pointer.isTouch)
    // For a picture that can't be moved, the swap wraps this press: a drag begun after 500 ms
    // lifts the picture, an earlier one runs as made here. The wrapper brings its own `end`, which
    // would replace one set in `pressBlock`.
    if (met) return this.swap.pressOn(met.target, this.pressBlock(met, pointer))
    const grip = pageGripAt(this.engine, pointer)
    return grip ? this.pressPageGrip(grip, pointer) : this.pressGround(pointer)
  }

  /**
   * Each search is skipped once an earlier one has met something. A grip marks its page as hovered
   * but keeps the arrow.
   */
  hover(pointer: Pointer | undefined): Cursor {
    const { engine, feedback } = this
    const grabbed = pointer && this.grabbedAt(pointer)
    const met = pointer && !grabbed ? targetAt(engine, pointer.scene, pointer.isTouch) : undefined
    const grip = pointer && !grabbed && !met ? pageGripAt(engine, pointer) : undefined
    feedback.hovered = met?.target ?? grip?.page
    if (grabbed) return cursorOf(grabbed.handle, grabbed.frame)
    // Only a block that is already selected changes the cursor, though a mouse can also drag one
    // that isn't.
    if (met && this.selected.includes(met.target))
      return cursor(isAllowed(engine, met.target, 'move') ? 'Move' : 'MoveNotPermitted')
    return cursor('Arrow')
  }

  private get selected(): readonly Block[] {
    return selectedBlocks(this.engine.blocks)
  }

  private grabbedAt({ place, isTouch }: Pointer): { handle: Handle; frame: SelectionFrame } | undefined {
    const { engine, selected } = this
    // Only the mode itself has handles, not those that merely behave like it.
    const frame = engine.modes.canvas === 'Transform' ? frameOf(engine, selected) : undefined
    if (!frame) return undefined
    // The corners are brought to the canvas, where `place` and the places of the handles are
    // measured too.
    const corners = cornersIn(frame, engine.sceneToCanvas)
    const { pixelRatio } = this.hands
    const handle = handleAt(handlesOf(engine, selected, frame), corners, place, { pixelRatio, isTouch })
    return handle && { handle, frame }
  }

  private dragHandle(handle: Handle, frame: SelectionFrame, start: Pointer): Drag {
    const { engine, feedback, selected } = this
    if (handle.action === 'move') return this.moveSelected(start)
    if (handle.action === 'rotate') return rotateSelection(engine, selected, { frame, start, feedback })
    return resizeSelection(engine, selected, handle, { frame, start, feedback })
  }

  /**
   * Moves whatever is selected at this moment. A caller that means a new target must select it
   * first, or the old selection would move instead.
   */
  private moveSelected(start: Pointer): Drag {
    const { engine, feedback, rules, selected } = this
    return moveSelection(engine, selected, { start, feedback, rules })
  }

  private pressBlock(met: Met, pointer: Pointer): Press {
    const { engine } = this
    const { target } = met
    // Read before `choose` can change it. Otherwise a Shift-click on an unselected block would add
    // it, find it selected, and take it out again.
    const wasSelected = this.selected.includes(target)
    const { isTouch } = pointer
    const adds = pointer.keys.shift || pointer.keys.command
    // May run twice in one press, with a mouse at the press and again at the drag or click. The
    // second run changes nothing, since it sets the selection and doesn't toggle it.
    const choose = () => {
      if (wasSelected) return
      if (adds) setSelected(engine.blocks, target, true)
      else select(engine.blocks, [target])
    }
    // A mouse shows at once what it has taken hold of; a finger may still want to scroll.
    if (!isTouch) choose()
    // An unselected target is judged alone, even when Shift would add it to others.
    const meant = wasSelected ? this.selected : [target]
    // A finger on what can't be moved scrolls: the ground of a design is often a locked picture.
    const mayDrag =
      !isTouch ||
      ((wasSelected || engine.settings.get('touch/dragStartCanSelect')) &&
        meant.some((block) => isAllowed(engine, block, 'move')))
    return {
      drag: (start) => {
        // Without a page given, this pans or draws a marquee, but can't move the page beneath.
        if (!mayDrag) return this.dragGround(start)
        choose()
        return this.moveSelected(start)
      },
      // Clicks count in pairs: the first and third narrow a larger selection to a target already
      // in it, the second and fourth open the target.
      click: () => {
        choose()
        // Taking a block out waits for the click, so a drag with Shift held still moves the whole
        // selection.
        if (wasSelected && adds) setSelected(engine.blocks, target, false)
        else if (wasSelected && pointer.clicks % 2 === 1) select(engine.blocks, [target])
        engine.events.clicks.announce(target.id)
        if (pointer.clicks % 2 === 0 && !adds) openBlock(engine, this.hands, met, pointer)
      },
    }
  }

  /** The title or the border of a page stands for the page itself. */
  private pressPageGrip({ page, isTitle }: PageGrip, pointer: Pointer): Press {
    const { engine } = this
    return {
      drag: (start) => {
        // A page that is locked or stacked, for example, is dragged over as if it were ground.
        if (!isAllowed(engine, page, 'move')) return this.dragGround(start)
        this.selectPage(page, pointer)
        return this.moveSelected(start)
      },
      click: () => {
        this.selectPage(page, pointer)
        engine.events.clicks.announce(page.id)
        const { shift, command } = pointer.keys
        // Asked again here because `selectPage` leaves an unselectable page unselected, and its
        // title must not be typed in then.
        if (isTitle && pointer.clicks % 2 === 0 && !shift && !command && isSelectable(engine, page))
          engine.titleTyping.begin(page)
      },
    }
  }

  private pressGround(pointer: Pointer): Press {
    const { engine } = this
    // Found once at the press, so drag and click speak of the same page wherever the pointer goes.
    const page = pageAt(engine, pointer.scene)
    return {
      drag: (start) => this.dragGround(start, page),
      click: () => {
        // With the restriction on, a click on the body of a page clears the selection like one
        // beside it, yet is still announced with the page's id.
        const isReached = page && !engine.settings.get('page/restrictPageSelectionToBorderAndTitle')
        if (isReached) this.selectPage(page, pointer)
        else if (!pointer.keys.shift && !pointer.keys.command) select(engine.blocks, [])
        if (page) engine.events.clicks.announce(page.id)
        if (isReached && pointer.clicks % 2 === 0) openBlock(engine, this.hands, { target: page, block: page }, pointer)
      },
    }
  }

  /**
   * The order decides: a finger pans where the setting lets it, then a page given here moves if
   * body drags draw no marquee, and what remains draws one.
   */
  private dragGround(start: Pointer, page?: Block): Drag | undefined {
    const { engine, feedback } = this
    const { settings } = engine
    if (start.isTouch && settings.get('touch/singlePointPanning')) return this.hands.panFrom(start)
    if (page && !settings.get('page/marqueeSelectOnBodyDrag') && isAllowed(engine, page, 'move')) {
      this.selectPage(page, start)
      return this.moveSelected(start)
    }
    // Shift keeps the selected blocks but not pages, so a selected page drops out at the first
    // move of the marquee.
    const kept = start.keys.shift ? this.selected.filter((block) => !isPage(block)) : []
    return drawMarquee(engine, start, feedback, kept)
  }

  /**
   * An unselectable page acts as empty ground and clears the selection, unless Shift or Command is
   * held. On a selectable page these keys toggle it; without them, a page already selected leaves
   * the others selected too.
   */
  private selectPage(page: Block, { keys }: Pointer): void {
    const { blocks } = this.engine
    if (!isSelectable(this.engine, page)) {
      if (!keys.shift && !keys.command) select(blocks, [])
    } else if (keys.shift || keys.command) setSelected(blocks, page, !this.selected.includes(page))
    else if (!this.selected.includes(page)) select(blocks, [page])
  }
}
