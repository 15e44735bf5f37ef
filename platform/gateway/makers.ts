import { makeFilm } from './films'
import { filmPicture, filmThing, tuneForFilm } from './films/filmForDesign'
import { makePicture } from './pictures'
import { paintThing } from './pictures/paintThing'
import { speak } from './speech'

/** Whatever computes for long here. Workers make it, so it takes and gives only what can be sent to them. */
export const makers = { makePicture, makeFilm, speak, paintThing, filmThing, filmPicture, tuneForFilm }
