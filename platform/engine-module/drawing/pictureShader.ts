import type { FilterMode, Image, Shader } from 'canvaskit-wasm'
import { flat, type Matrix } from '../geometry'
import type { Painting } from './Painters'
import type { ToldPicture } from './Told'

interface ShaderOptions extends Partial<Pick<ToldPicture, 'file' | 'hasInks'>> {
  readonly between?: FilterMode
}

/** A picture as a fill; `map` leads from its own pixels to what is filled. Beyond its edges these go on. */
export function pictureShader(
  { kit, tell }: Painting,
  image: Image,
  map: Matrix,
  { between = kit.FilterMode.Linear, file, hasInks = false }: ShaderOptions = {},
): Shader {
  const { Clamp } = kit.TileMode
  const shader = image.makeShaderOptions(Clamp, Clamp, between, kit.MipmapMode.None, flat(map))
  tell?.(shader, { type: 'picture', image, map, file, hasInks })
  return shader
}
