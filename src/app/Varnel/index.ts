import './theme.css'
import { launch } from './Application'

launch()
