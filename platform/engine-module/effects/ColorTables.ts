/*
 * Loads the colour tables of lookup filters, one for each address, and draws with them. An
 * observer requests a table when a filter is created or gets another address; `load` fills the
 * entry, and `tell` writes its state to the filters that use it and redraws their hosts. `filter`
 * only reads what is there and draws nothing until the picture has arrived. Waiting for a block's
 * resources includes its tables.
 */
import { need } from 'basics/records'
import type { Image } from 'canvaskit-wasm'
import { type Block, withEverything } from '../document'
import type { LookFilter } from '../drawing'
import type { Engine } from '../Engine'
import { asFailure, Failure } from '../native/Failure'
import type { BlockState } from '../schema'
import { shade } from './shade'

interface Table {
  image?: Image
  state: BlockState
  /**
   * Resolves even if the file can't be read or decoded: `load` catches that, and `state` tells how
   * it ended.
   */
  readonly settled: Promise<void>
}

/**
 * Filters that look every colour up in a picture. It is divided into tiles: red grows to the right within each, green
 * downwards, and blue from tile to tile, row by row.
 */
export class ColorTables {
  /**
   * By address, so filters with the same file share one picture. Entries stay until the engine
   * ends.
   */
  private readonly tables = new Map<string, Table>()

  constructor(private readonly engine: Engine) {
    const { blocks } = engine
    const follow = (effect: Block) => {
      if (isTableFilter(effect)) this.request(addressOf(effect))
    }
    blocks.observe({
      created: follow,
      changed: (block, field) => {
        if (field === 'effect/lut_filter/lutFileURI') follow(block)
      },
    })
    // The former function must be taken out before it is replaced, or the new one would call
    // itself without end.
    const { resourcesReady } = engine
    engine.resourcesReady = async (block) => {
      const filters = withEverything(blocks, block).filter(isTableFilter)
      await Promise.all([resourcesReady(block), ...filters.map((filter) => this.request(addressOf(filter))?.settled)])
    }
    engine.onEnd(() => {
      for (const { image } of this.tables.values()) image?.delete()
    })
  }

  /**
   * An arrow function, because `addEffects` hands it on without its object.
   */
  readonly filter: LookFilter = (effect) => {
    const image = this.tables.get(addressOf(effect))?.image
    const { values } = effect
    if (!image || values['effect/lut_filter/intensity'] === 0) return undefined
    // A picture of 512 by 512 with 8 by 8 tiles has tiles of 64 by 64, and 64 steps of blue.
    const width = image.width() / values['effect/lut_filter/horizontalTileCount']
    const height = image.height() / values['effect/lut_filter/verticalTileCount']
    const shading = { code: lookup(width, height) }
    return (painting, raster) => {
      const { kit, own } = painting
      const { Clamp } = kit.TileMode
      const table = own(image.makeShaderOptions(Clamp, Clamp, kit.FilterMode.Linear, kit.MipmapMode.None))
      return shade(this.engine, painting, effect, shading, raster, { table })
    }
  }

  private request(uri: string): Table | undefined {
    if (!uri) return undefined
    const known = this.tables.get(uri)
    // A pending or finished table is shared; a failed one is requested anew.
    if (known && known.state.type !== 'Error') return known
    const table: Table = { state: { type: 'Pending', progress: 0 }, settled: this.load(uri) }
    // `load` looks the entry up here once its read is over, so nothing may be awaited before this.
    this.tables.set(uri, table)
    this.tell(uri, table)
    return table
  }

  private async load(uri: string): Promise<void> {
    const { kit, resources } = this.engine
    let image: Image | null = null
    let state: BlockState = { type: 'Ready' }
    try {
      image = kit.MakeImageFromEncoded(await resources.read(uri))
      // The decoder returns null for data it can't read.
      if (!image) throw new Failure('The colour table of a filter cannot be read: its file is damaged.')
    } catch (error) {
      state = { type: 'Error', error: 'Unknown', engineError: asFailure(error) }
    }
    const table = need(this.tables, uri)
    // Picture and state must be in place before `tell`, since the redraw reads them.
    if (image) table.image = image
    table.state = state
    this.tell(uri, table)
  }

  /** Filters read how far their table is, and those who have it are drawn anew. */
  private tell(uri: string, { state }: Table): void {
    const { blocks, screen } = this.engine
    for (const effect of blocks.all()) {
      if (!isTableFilter(effect) || addressOf(effect) !== uri) continue
      // This write cannot start another request: the observer above reacts to the address only.
      blocks.write(effect, 'state', state)
      const host = blocks.get(effect.values.host)
      if (host) screen.redraw(host)
    }
  }
}

const isTableFilter = ({ type }: Block): boolean => type.name === 'effect/lut_filter'
const addressOf = ({ values }: Block): string => values['effect/lut_filter/lutFileURI']

/**
 * Red and green are measured between the middles of a tile's outer pixels, so that linear sampling
 * doesn't reach into the next tile. Blue is mixed by hand from two tiles: with 64 of them, 0.5
 * gives 31.5, half of tile 31 and half of tile 32. `min` keeps blue 1 on the last tile.
 */
const lookup = (width: number, height: number) => `
half3 entry(half3 color, float index) {
  float row = floor((index + 0.5) / horizontalTileCount);
  float2 tile = float2(index - row * horizontalTileCount, row);
  float2 size = float2(${width.toFixed(4)}, ${height.toFixed(4)});
  return table.eval(tile * size + 0.5 + color.rg * (size - 1)).rgb;
}
half4 look(float2 place) {
  half4 pixel = see(place);
  half3 color = saturate(pixel.rgb);
  float last = horizontalTileCount * verticalTileCount - 1;
  float blue = color.b * last;
  half3 found = mix(entry(color, floor(blue)), entry(color, min(floor(blue) + 1, last)), fract(blue));
  return half4(mix(pixel.rgb, found, intensity), pixel.a);
}`
