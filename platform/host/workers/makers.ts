import { makers as gatewayMakers } from 'platform/gateway'
import { longBriefText } from '../design/plan/brief/briefText'
import { keptRatings } from '../design/plan/brief/reading/ratings'
import { readBrief } from '../design/plan/brief/reading/readBrief'
import { pagesOfPdf, wordsOfPdf } from '../server/files/readPdf'
import { readLogo } from '../styles/logos/readLogo'

/** Whatever computes for long. It is made in workers, so it takes and gives only what can be sent to them. */
export const makers = {
  ...gatewayMakers,
  readLogo,
  pagesOfPdf,
  wordsOfPdf,
  /** What takes long of reading a text as a brief. */
  rateBrief: (text: string) => {
    readBrief(longBriefText(text))
    return keptRatings()
  },
}

export type Makers = typeof makers
