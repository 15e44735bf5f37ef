/** What is used of the font library, whose functions take addresses in its memory. */
interface Library {
  readonly memory: WebAssembly.Memory
  _initialize(): void
  malloc(length: number): number
  free(address: number): void
  hb_blob_create(data: number, length: number, mode: number, owner: number, end: number): number
  hb_blob_destroy(blob: number): void
  hb_blob_get_data(blob: number, length: number): number
  hb_blob_get_length(blob: number): number
  hb_face_create(blob: number, index: number): number
  hb_face_destroy(face: number): void
  hb_face_reference_blob(face: number): number
  hb_set_add(set: number, value: number): void
  hb_set_del(set: number, value: number): void
  hb_set_clear(set: number): void
  hb_set_invert(set: number): void
  hb_subset_input_create_or_fail(): number
  hb_subset_input_destroy(input: number): void
  hb_subset_input_set(input: number, kind: number): number
  hb_subset_input_unicode_set(input: number): number
  hb_subset_input_pin_axis_location(input: number, face: number, axis: number, value: number): number
  hb_subset_or_fail(face: number, input: number): number
}

const writable = 2
/** How letters are joined and replaced. */
const layoutFeatures = 6
/** "wght" and "ccmp" as numbers. */
const weightAxis = 0x77_67_68_74
const composition = 0x63_63_6d_70

/** Makes small fonts of one weight out of those that have all: the renderer of drawings knows no others. */
export class FontTool {
  private readonly library: Library

  constructor(instance: WebAssembly.Instance) {
    this.library = instance.exports as unknown as Library
    this.library._initialize()
  }

  /**
   * The font with nothing but these letters, in one weight. Where each letter has to stay one sign, none is put together from others:
   * the renderer loses them beside letters of another font.
   */
  cut(font: Uint8Array, letters: Iterable<string>, weight: number, staysWhole: boolean): Uint8Array {
    const { library } = this
    const input = library.hb_subset_input_create_or_fail()
    const address = library.malloc(font.length)
    new Uint8Array(library.memory.buffer).set(font, address)
    const blob = library.hb_blob_create(address, font.length, writable, 0, 0)
    const face = library.hb_face_create(blob, 0)
    const features = library.hb_subset_input_set(input, layoutFeatures)
    library.hb_set_clear(features)
    library.hb_set_invert(features)
    if (staysWhole) library.hb_set_del(features, composition)
    const wanted = library.hb_subset_input_unicode_set(input)
    for (const letter of letters) library.hb_set_add(wanted, letter.codePointAt(0) ?? 0)
    library.hb_subset_input_pin_axis_location(input, face, weightAxis, weight)
    const cut = library.hb_subset_or_fail(face, input)
    const result = library.hb_face_reference_blob(cut)
    const start = library.hb_blob_get_data(result, 0)
    // The memory may have grown, which ends what was seen of it before.
    const bytes = new Uint8Array(library.memory.buffer).slice(start, start + library.hb_blob_get_length(result))
    library.hb_blob_destroy(result)
    for (const each of [cut, face]) library.hb_face_destroy(each)
    library.hb_blob_destroy(blob)
    library.hb_subset_input_destroy(input)
    library.free(address)
    return bytes
  }
}
