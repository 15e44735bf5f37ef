/**
 * What the engine asks of the web view around it, by numbers and memory alone. Entries that start work return at once; it is
 * polled, or reported through a callback of the module. In a script there are none.
 */
export interface HostEntries
  extends FetchEntries,
    ImageEntries,
    VideoDecoderEntries,
    AudioDecoderEntries,
    EncoderEntries,
    FileEntries,
    HostFactEntries {}

/** Where something lies in the module's memory; 0 is nowhere. */
export type Address = number
/** The address of a text that ends in a zero byte. */
type TextAddress = number
/** True or 1, false or 0. */
export type Flag = boolean | number
/**
 * The address of two words: a new handle or a code, and the address of an error text or 0. Codes are 0 done, 1 refused or made
 * anew, 2 unsupported. The module frees the record and the text.
 */
type OutcomeAddress = number

/** Everything that lies at an address of the web. Handles count from 0. */
interface FetchEntries {
  importFetchCreateHeader(key: Address, keyLength: number, value: Address, valueLength: number): number
  importFetchDeleteHeader(header: number): void
  importFetchStart(
    method: number,
    address: Address,
    addressLength: number,
    headers: Address,
    headerCount: number,
    body: Address,
    bodyLength: number,
    credentials: Address,
    credentialsLength: number,
  ): number
  /** 0 pending, 1 finished, 2 in the module's memory, 3 failed, −1 for a handle that isn't held. */
  importFetchState(fetch: number): number
  importFetchStatusCode(fetch: number): number
  /** 0 while it isn't known. */
  importFetchTotalBytes(fetch: number): number
  importFetchReceivedLength(fetch: number): number
  /** Puts the finished body into the module's memory. */
  importFetchAllocate(fetch: number): Flag
  importFetchResultAddress(fetch: number): number
  importFetchResultLength(fetch: number): number
  importFetchAbort(fetch: number): Flag
  importFetchCancel(fetch: number): Flag
  importFetchDelete(fetch: number): Flag
  importFetchClear(): void
}

interface ImageEntries {
  importDecodeImage(
    data: Address,
    length: number,
    mimeType: TextAddress,
    resizeWidth: number,
    resizeHeight: number,
  ): number
  /** 0 while pending, −1 when it failed, else the handle of the picture. Any answer but 0 ends the decode. */
  importTakeImageDecode(decode: number): number
  importDiscardImageDecode(decode: number): void
  importUploadImageTexture(texture: number, image: number): void
  /** The same without touching how pixels are stored. */
  importUploadTexture(texture: number, image: number): void
}

/** Times are microseconds. */
interface VideoDecoderEntries {
  importCreateVideoDecoder(
    codec: Address,
    codecLength: number,
    codedWidth: number,
    codedHeight: number,
    isHdr: Flag,
    description: Address,
    descriptionLength: number,
    codecService: number,
  ): OutcomeAddress
  importReconfigureVideoDecoder(
    decoder: number,
    codec: Address,
    codecLength: number,
    codedWidth: number,
    codedHeight: number,
    description: Address,
    descriptionLength: number,
  ): void
  /** `alpha` is the chunk of the picture's transparency, where it has one. */
  importDecodeVideoChunk(
    decoder: number,
    isKey: Flag,
    timestamp: number,
    duration: number,
    data: Address,
    length: number,
    alpha: Address,
    alphaLength: number,
  ): OutcomeAddress
  importFlushVideoDecoder(decoder: number, decodedFrames: number, dropFrames: Flag, dropBelow: number): void
  importCloseVideoDecoder(decoder: number): void
  importRequestVideoFrame(decoder: number, presentationFrame: number, decodeChunk: number, dropBelow: number): void
  importSetReorderWindow(decoder: number, frames: number): void
  /** `names` is the address of as many texture names: the ring into which frames are put. */
  importSetVideoTextures(decoder: number, names: Address, count: number, width: number, height: number): void
  importVideoDecoderDecodedFrames(decoder: number): number
  importVideoDecoderDroppingFrames(decoder: number): Flag
  importVideoDecoderFlushing(decoder: number): Flag
  importIsSafari(): Flag
  importHasWebCodecs(): Flag
}

interface AudioDecoderEntries {
  /** Samples go into two rings of as many floats. */
  importCreateAudioDecoder(
    codec: Address,
    codecLength: number,
    sampleRate: number,
    numberOfChannels: number,
    description: Address,
    descriptionLength: number,
    leftRing: Address,
    rightRing: Address,
    ringLength: number,
  ): OutcomeAddress
  importDecodeAudioChunk(
    decoder: number,
    isKey: Flag,
    timestamp: number,
    duration: number,
    data: Address,
    length: number,
  ): OutcomeAddress
  importFlushAudioDecoder(decoder: number, writtenFrames: number): void
  importCloseAudioDecoder(decoder: number): void
  importAudioDecoderQueueSize(decoder: number): number
  importAudioDecoderWrittenFrames(decoder: number): number
  importAudioDecoderFlushing(decoder: number): Flag
}

interface EncoderEntries {
  /** A callback confirms the configuration. */
  importCreateVideoEncoder(
    codec: Address,
    codecLength: number,
    width: number,
    height: number,
    framerate: number,
    bitrate: number,
    codecService: number,
  ): OutcomeAddress
  /**
   * What the render target `!canvas` shows. Modules may pass two values that nobody reads, and then the box in pixels which has
   * all that differs from the frame before.
   */
  importEncodeVideoFrame(
    encoder: number,
    first?: number,
    second?: number,
    x?: number,
    y?: number,
    width?: number,
    height?: number,
  ): void
  importFlushVideoEncoder(encoder: number, codecService: number): void
  importCloseVideoEncoder(encoder: number): void
  importVideoEncoderQueueSize(encoder: number): number
  importCreateAudioEncoder(
    codec: Address,
    codecLength: number,
    sampleRate: number,
    numberOfChannels: number,
    bitrate: number,
    codecService: number,
  ): OutcomeAddress
  /** Floats of all channels, interleaved. */
  importEncodeAudioData(encoder: number, samples: Address, count: number): void
  importFlushAudioEncoder(encoder: number, codecService: number): void
  importCloseAudioEncoder(encoder: number): void
  importAudioEncoderPrimingFrames(encoder: number): number
}

/** Files of the origin-private file system, read in chunks and written piece by piece. Offsets come in two halves, low first. */
interface FileEntries {
  /** −1 while it isn't known. */
  importOpfsFileSize(uri: TextAddress): bigint
  importOpfsOpenFailed(uri: TextAddress): Flag
  importForgetFailedOpfsFile(uri: TextAddress): void
  /** Starts loading what is missing of the range; true when nothing is. */
  importEnsureOpfsChunks(uri: TextAddress, low: number, high: number, size: number): Flag
  importOpfsChunksCached(uri: TextAddress, low: number, high: number, size: number): Flag
  importOpfsChunksFailed(uri: TextAddress, low: number, high: number, size: number): Flag
  /** The bytes copied, or −1 when some aren't there yet. */
  importReadOpfs(uri: TextAddress, low: number, high: number, size: number, destination: Address): number
  importReleaseOpfsFile(uri: TextAddress): void
  importOpfsReleaseDone(uri: TextAddress): Flag
  importOpenOpfsWriter(uri: TextAddress): Flag
  importWriteOpfs(uri: TextAddress, low: number, high: number, size: number, source: Address): number
  importCloseOpfsWriter(uri: TextAddress): number
  importOpfsPendingWrites(uri: TextAddress): number
  importOpfsWriterFailed(uri: TextAddress): Flag
}

interface HostFactEntries {
  /** Measures the group `codec` or `storage`; the callbacks get the token. */
  importCapabilityDetect(token: number, group: TextAddress): void
  importCapabilityCancel(token: number): void
  importHasLocalFiles(): Flag
  /** The module frees these texts. */
  importTempDirectory(): TextAddress
  importHostName(): TextAddress
  importForceWebGL1(): Flag
  importLocalStorageAvailable(): Flag
  importLocalStorageGet(key: TextAddress): TextAddress
  importLocalStorageSet(key: TextAddress, value: TextAddress): void
  importLocalStorageRemove(key: TextAddress): void
}
