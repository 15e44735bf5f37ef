/** A page as the icon of an app, which has the design's name. */
export interface AppProperties {
  readonly src: string | undefined
  readonly name: string
}
