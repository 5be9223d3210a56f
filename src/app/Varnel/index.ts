// First: other modules read the settings as soon as they are there.
import './settings'
import './theme.css'
import { launch } from './Application'

launch()
