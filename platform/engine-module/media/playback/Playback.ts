import { clamp } from 'basics/numbers'
import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import type { Played, Speaker } from '../sound/Speaker'
import { audible, playedLength, voicesFor } from '../sound/voices'

/** Milliseconds that pictures wait for the sound output to open. */
const patience = 250

interface Player {
  /** In the time of what is played, and on the clock of the window. */
  readonly from: number
  readonly startedAt: number
  speaker?: Speaker | undefined
  /** Whether there is sound to wait for. */
  isWaiting: boolean
}

/** Moves time on in pages, and in media that are played alone. Their sound sets the pace, or else the clock does. */
export class Playback {
  private readonly players = new Map<Block, Player>()
  private leaveMode = () => {}

  constructor(private readonly engine: Engine) {
    const { blocks, frame } = engine
    frame.on('playback', () => this.goOn())
    blocks.observe({ removed: (block) => this.stop(block) })
    engine.onEnd(() => {
      for (const block of [...this.players.keys()]) this.stop(block)
    })
  }

  set(block: Block, isPlaying: boolean): void {
    if (isPlaying) this.start(block)
    else this.stop(block)
  }

  /** Also while it plays. */
  seek(block: Block, time: number): void {
    const { blocks } = this.engine
    blocks.write(block, 'playbackTime', clamp(time, 0, playedLength(this.engine, block)))
    if (this.players.has(block)) this.run(block)
  }

  private start(block: Block): void {
    const { blocks, modes } = this.engine
    const length = playedLength(this.engine, block)
    if (this.players.has(block) || length <= 0) return
    if (block.values.playbackTime >= length) blocks.write(block, 'playbackTime', 0)
    if (!this.playsPages && block.type.name === 'page') this.leaveMode = modes.during('Playback')
    this.run(block)
    blocks.write(block, 'playing', true)
  }

  private stop(block: Block): void {
    const player = this.players.get(block)
    if (!player) return
    player.speaker?.stop()
    this.players.delete(block)
    if (this.engine.blocks.has(block)) this.engine.blocks.write(block, 'playing', false)
    if (block.type.name === 'page' && !this.playsPages) this.leaveMode()
  }

  private get playsPages(): boolean {
    return [...this.players.keys()].some(({ type }) => type.name === 'page')
  }

  /** From the block's present time on. */
  private run(block: Block): void {
    this.players.get(block)?.speaker?.stop()
    const hasSound = audible(this.engine, voicesFor(this.engine, block)).length > 0 && this.engine.sound.open()
    const from = block.values.playbackTime
    const player = { from, startedAt: performance.now(), isWaiting: hasSound }
    this.players.set(block, player)
    this.goOnWith(block, player)
  }

  private goOn(): void {
    for (const [block, player] of [...this.players]) this.goOnWith(block, player)
    if (this.players.size > 0) this.engine.screen.refreshOverlays()
  }

  private goOnWith(block: Block, player: Player): void {
    const { blocks } = this.engine
    const { isLooping, length } = this.playedOf(block)
    const time = this.timeOf(block, player)
    // Sound is mixed ahead: it may have turned back to the start when somebody has ended the loop since.
    const isOver = time >= length || (time < block.values.playbackTime && !isLooping)
    if (!isOver) blocks.write(block, 'playbackTime', time)
    else if (isLooping && length > 0) {
      blocks.write(block, 'playbackTime', 0)
      this.run(block)
    } else {
      blocks.write(block, 'playbackTime', length)
      this.stop(block)
    }
  }

  private playedOf(block: Block): Played {
    return { length: playedLength(this.engine, block), isLooping: block.values.looping }
  }

  private timeOf(block: Block, player: Player): number {
    const { from, startedAt, speaker } = player
    if (speaker) {
      speaker.goOn()
      return speaker.time
    }
    const now = performance.now()
    if (player.isWaiting) {
      const voices = () => voicesFor(this.engine, block)
      player.speaker = this.engine.sound.play(voices, from, () => this.playedOf(block))
      if (player.speaker || now - startedAt < patience) return from
      // Nobody has touched the page yet: the pictures go on without sound.
      this.players.set(block, { from, startedAt: now, isWaiting: false })
      return from
    }
    return from + (now - startedAt) / 1000
  }
}
