/**
 * The places that the stand-ins know, a city on a line: its state, then its localities with pin code, latitude and
 * longitude. The first locality is the centre.
 */
const table = `
Agra, Uttar Pradesh: Sanjay Place 282002 27.198 78.005; Kamla Nagar 282005 27.215 78.022
Ahmedabad, Gujarat: Navrangpura 380009 23.037 72.561; Maninagar 380008 22.997 72.602; Satellite 380015 23.030 72.518; Naroda 382330 23.070 72.657
Amritsar, Punjab: Lawrence Road 143001 31.641 74.869; Ranjit Avenue 143001 31.659 74.866
Bengaluru, Karnataka: MG Road 560001 12.975 77.606; Jayanagar 560041 12.930 77.583; Malleshwaram 560003 13.003 77.570; Koramangala 560034 12.935 77.625; Rajajinagar 560010 12.990 77.553; Whitefield 560066 12.970 77.750
Bhopal, Madhya Pradesh: MP Nagar 462011 23.233 77.434; Arera Colony 462016 23.212 77.430; Bairagarh 462030 23.271 77.337
Bhubaneswar, Odisha: Saheed Nagar 751007 20.289 85.845; Old Town 751002 20.240 85.834; Patia 751024 20.353 85.819
Chandigarh, Chandigarh: Sector 17 160017 30.741 76.782; Sector 34 160022 30.722 76.768; Manimajra 160101 30.715 76.839
Chennai, Tamil Nadu: Anna Salai 600002 13.064 80.264; T Nagar 600017 13.041 80.234; Mylapore 600004 13.034 80.268; Adyar 600020 13.006 80.257; Anna Nagar 600040 13.086 80.210; Tambaram 600045 12.925 80.118
Coimbatore, Tamil Nadu: Gandhipuram 641012 11.018 76.967; RS Puram 641002 11.009 76.949; Peelamedu 641004 11.030 77.000
Dehradun, Uttarakhand: Rajpur Road 248001 30.338 78.058; Clement Town 248002 30.270 78.008
Delhi, Delhi: Connaught Place 110001 28.632 77.220; Karol Bagh 110005 28.651 77.190; Janakpuri 110058 28.622 77.088; Laxmi Nagar 110092 28.631 77.277; Saket 110017 28.524 77.207; Rohini 110085 28.738 77.117
Guwahati, Assam: Paltan Bazar 781008 26.181 91.752; Dispur 781006 26.143 91.789; Maligaon 781011 26.158 91.694
Hubballi, Karnataka: Vidyanagar 580021 15.365 75.115; Gokul Road 580030 15.353 75.105
Hyderabad, Telangana: Abids 500001 17.391 78.476; Secunderabad 500003 17.439 78.498; Kukatpally 500072 17.494 78.399; Dilsukhnagar 500060 17.369 78.525; Gachibowli 500032 17.440 78.348
Indore, Madhya Pradesh: Palasia 452001 22.724 75.886; Vijay Nagar 452010 22.753 75.894; Sudama Nagar 452009 22.698 75.835
Jabalpur, Madhya Pradesh: Napier Town 482001 23.163 79.940; Wright Town 482002 23.168 79.929
Jaipur, Rajasthan: MI Road 302001 26.916 75.806; Malviya Nagar 302017 26.854 75.812; Vaishali Nagar 302021 26.912 75.743
Jammu, Jammu and Kashmir: Gandhi Nagar 180004 32.705 74.860; Janipur 180007 32.747 74.836
Jodhpur, Rajasthan: Sardarpura 342003 26.277 73.010; Paota 342006 26.297 73.040
Kanpur, Uttar Pradesh: Civil Lines 208001 26.473 80.352; Kidwai Nagar 208011 26.437 80.327; Kakadeo 208025 26.474 80.299
Kochi, Kerala: MG Road 682016 9.972 76.284; Kaloor 682017 9.997 76.302; Tripunithura 682301 9.944 76.349
Kolkata, West Bengal: Esplanade 700069 22.564 88.352; Gariahat 700019 22.519 88.365; Salt Lake 700091 22.579 88.416; Dum Dum 700028 22.624 88.415; Howrah 711101 22.590 88.310
Kozhikode, Kerala: Mananchira 673001 11.254 75.780; Mavoor Road 673004 11.258 75.791
Lucknow, Uttar Pradesh: Hazratganj 226001 26.850 80.946; Gomti Nagar 226010 26.853 80.998; Aliganj 226024 26.893 80.944; Alambagh 226005 26.813 80.902
Ludhiana, Punjab: Civil Lines 141001 30.911 75.847; Model Town 141002 30.889 75.841
Madurai, Tamil Nadu: Anna Nagar 625020 9.919 78.146; Goripalayam 625002 9.930 78.127
Mangaluru, Karnataka: Hampankatta 575001 12.871 74.843; Kadri 575003 12.886 74.856
Mumbai, Maharashtra: Fort 400001 18.934 72.836; Dadar 400014 19.018 72.848; Chembur 400071 19.052 72.900; Andheri 400053 19.130 72.840; Borivali 400092 19.229 72.857; Thane 400601 19.196 72.972
Mysuru, Karnataka: Saraswathipuram 570009 12.303 76.628; Nazarbad 570010 12.307 76.668
Nagpur, Maharashtra: Sitabuldi 440012 21.146 79.083; Dharampeth 440010 21.141 79.062; Sadar 440001 21.163 79.079; Ramdaspeth 440010 21.134 79.074; Civil Lines 440001 21.155 79.069; Mahal 440032 21.146 79.107; Manish Nagar 440015 21.093 79.079
Nashik, Maharashtra: College Road 422005 20.006 73.766; Panchavati 422003 20.012 73.795; Nashik Road 422101 19.954 73.837
Panaji, Goa: Altinho 403001 15.495 73.826; Mapusa 403507 15.593 73.810; Margao 403601 15.274 73.958
Patna, Bihar: Boring Road 800001 25.615 85.117; Kankarbagh 800020 25.594 85.156; Danapur 801503 25.636 85.047
Pune, Maharashtra: Shivajinagar 411005 18.531 73.850; Kothrud 411038 18.507 73.807; Hadapsar 411028 18.497 73.942; Pimpri 411018 18.628 73.801
Raipur, Chhattisgarh: Pandri 492004 21.256 81.648; Shankar Nagar 492007 21.250 81.667; Bhilai 490006 21.209 81.379
Rajkot, Gujarat: Kalavad Road 360005 22.286 70.775; Raiya Road 360007 22.307 70.777
Ranchi, Jharkhand: Main Road 834001 23.360 85.325; Doranda 834002 23.333 85.321; Kanke 834006 23.436 85.321
Salem, Tamil Nadu: Fairlands 636016 11.673 78.142; Hasthampatti 636007 11.673 78.157
Shimla, Himachal Pradesh: The Mall 171001 31.104 77.173; Sanjauli 171006 31.104 77.193
Siliguri, West Bengal: Hill Cart Road 734001 26.717 88.424; Pradhan Nagar 734003 26.726 88.419
Srinagar, Jammu and Kashmir: Lal Chowk 190001 34.071 74.809; Rajbagh 190008 34.065 74.826
Surat, Gujarat: Ring Road 395002 21.190 72.835; Adajan 395009 21.196 72.795; Varachha 395006 21.211 72.866
Thiruvananthapuram, Kerala: Statue 695001 8.499 76.949; Pattom 695004 8.522 76.942; Kazhakkoottam 695582 8.568 76.873
Tiruchirappalli, Tamil Nadu: Cantonment 620001 10.802 78.685; Srirangam 620006 10.862 78.690
Udaipur, Rajasthan: Hiran Magri 313002 24.556 73.715; Fatehpura 313001 24.606 73.696
Vadodara, Gujarat: Alkapuri 390007 22.310 73.169; Manjalpur 390011 22.271 73.190
Varanasi, Uttar Pradesh: Sigra 221010 25.314 82.985; Lanka 221005 25.280 82.999
Vijayawada, Andhra Pradesh: Governorpet 520002 16.512 80.628; Benz Circle 520010 16.498 80.653
Visakhapatnam, Andhra Pradesh: Dwaraka Nagar 530016 17.728 83.307; Gajuwaka 530026 17.690 83.209`

/**
 * The shape shared by localities and cities. Only the values tell a city apart: its `name` equals
 * `city` and its `pin` is empty. A locality has a pin of six digits, kept as text.
 */
export interface Place {
  name: string
  city: string
  state: string
  pin: string
  lat: number
  lng: number
}

/** Every locality, city by city. */
export const localities: readonly Place[] = table
  .trim()
  .split('\n')
  .flatMap(line => {
    // Two pieces are taken, so whatever follows a second ': ' in a line would be dropped without
    // an error, as would anything after a second ', ' in the part before it.
    const [where, list] = line.split(': ')
    const [city, state] = where.split(', ')
    return list.split('; ').map(text => {
      // The first group may hold spaces and digits, because the last three fields have no spaces:
      // 'Sector 17 160017 30.741 76.782' gives the name 'Sector 17' and the pin '160017'. Text
      // that doesn't fit raises no error, but gives a place without name or pin and with NaN for
      // its position.
      const [, name, pin, lat, lng] = /^(.+) (\d{6}) (\S+) (\S+)$/.exec(text) ?? []
      return { name, city, state, pin, lat: Number(lat), lng: Number(lng) }
    })
  })

/**
 * A locality whose city differs from that of the one before it opens a new city; the first of all
 * has none before it, which differs too. This needs the localities of a city to stay together in
 * the table. Agra gets the position of Sanjay Place, 27.198 and 78.005.
 */
export const cities: readonly Place[] = localities
  .filter(({ city }, at) => city !== localities[at - 1]?.city)
  .map(centre => ({ ...centre, name: centre.city, pin: '' }))

/**
 * The set drops repeated parts, so the city of Chandigarh becomes 'Chandigarh, India'. Trimming
 * matters for that: an empty pin would leave a space after the state, and the two would no longer
 * be equal. With a pin the state stays: 'Karol Bagh, Delhi, Delhi 110005, India'.
 */
export const addressOf = ({ name, city, state, pin }: Place): string =>
  [...new Set([name, city, `${state} ${pin}`.trim(), 'India'])].join(', ')

/** The places that a text may mean, those whose name begins with it first. */
export function findPlaces(text: string): Place[] {
  // A comma or space at the end leaves an empty word, which any address includes, so 'Pune, '
  // matches the same places as 'pune'.
  const words = text.toLowerCase().split(/[\s,]+/)
  // Blank text has only empty words and would otherwise match all places.
  if (!text.trim()) return []
  // Compares the whole trimmed text with the name, not word by word, and gives 1 or 0 for the sort
  // to subtract.
  const begins = ({ name }: Place) => Number(name.toLowerCase().startsWith(text.trim().toLowerCase()))
  // Words may stand in any order and anywhere in the address, pin included. The sort is stable, so
  // among equals cities stay before localities, both in the order of the table. For 'nashik', the
  // city and then Nashik Road score 1 and lead; College Road and Panchavati follow, as they match
  // by their city alone.
  return [...cities, ...localities]
    .filter(place => words.every(word => addressOf(place).toLowerCase().includes(word)))
    .sort((one, other) => begins(other) - begins(one))
}

/**
 * Distances need only the coordinates, so places, points of a road and a caller's positions all
 * fit.
 */
type Position = Pick<Place, 'lat' | 'lng'>

/** Near enough to compare: a degree of longitude counts as it does in the middle of India. */
export const distance = (one: Position, other: Position): number =>
  Math.hypot(one.lat - other.lat, 0.93 * (one.lng - other.lng))

/**
 * Only a closer place replaces the best so far, so on a tie the earlier in the table stays. There
 * is no limit to the distance: a position far outside India gets a locality as well.
 */
export const nearest = (position: Position): Place =>
  localities.reduce((best, place) => (distance(place, position) < distance(best, position) ? place : best))
