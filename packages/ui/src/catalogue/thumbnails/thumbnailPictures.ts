// Written by `npm run thumbnails`.
import type { ImageRequireSource } from 'react-native';

/** Each picture is brought in when it is first drawn. */
export const THUMBNAIL_PICTURES: Record<string, () => ImageRequireSource> = {
  'agricultural-supplies': () => require('../../../assets/catalogue-thumbnails/agricultural-supplies.jpg'),
  'agricultural-supplies--animal-feeds': () =>
    require('../../../assets/catalogue-thumbnails/agricultural-supplies--animal-feeds.jpg'),
  'agricultural-supplies--beekeeping-and-fish-farming': () =>
    require('../../../assets/catalogue-thumbnails/agricultural-supplies--beekeeping-and-fish-farming.jpg'),
  'agricultural-supplies--farm-machinery': () =>
    require('../../../assets/catalogue-thumbnails/agricultural-supplies--farm-machinery.jpg'),
  'agricultural-supplies--farm-tools': () =>
    require('../../../assets/catalogue-thumbnails/agricultural-supplies--farm-tools.jpg'),
  'agricultural-supplies--fertilizers': () =>
    require('../../../assets/catalogue-thumbnails/agricultural-supplies--fertilizers.jpg'),
  'agricultural-supplies--harvest-and-storage': () =>
    require('../../../assets/catalogue-thumbnails/agricultural-supplies--harvest-and-storage.jpg'),
  'agricultural-supplies--irrigation-sprayers': () =>
    require('../../../assets/catalogue-thumbnails/agricultural-supplies--irrigation-sprayers.jpg'),
  'agricultural-supplies--pesticides-herbicides': () =>
    require('../../../assets/catalogue-thumbnails/agricultural-supplies--pesticides-herbicides.jpg'),
  'agricultural-supplies--poultry-equipment': () =>
    require('../../../assets/catalogue-thumbnails/agricultural-supplies--poultry-equipment.jpg'),
  'agricultural-supplies--seeds-seedlings': () =>
    require('../../../assets/catalogue-thumbnails/agricultural-supplies--seeds-seedlings.jpg'),
  'agricultural-supplies--veterinary-supplies': () =>
    require('../../../assets/catalogue-thumbnails/agricultural-supplies--veterinary-supplies.jpg'),
  'air-conditioners': () => require('../../../assets/catalogue-thumbnails/air-conditioners.jpg'),
  'air-conditioners--split-air-conditioners': () =>
    require('../../../assets/catalogue-thumbnails/air-conditioners--split-air-conditioners.jpg'),
  'air-conditioners--window-and-portable-air-conditioners': () =>
    require('../../../assets/catalogue-thumbnails/air-conditioners--window-and-portable-air-conditioners.jpg'),
  'alcoholic-drinks--beer': () => require('../../../assets/catalogue-thumbnails/alcoholic-drinks--beer.jpg'),
  'alcoholic-drinks--cider': () => require('../../../assets/catalogue-thumbnails/alcoholic-drinks--cider.jpg'),
  'alcoholic-drinks--spirits': () => require('../../../assets/catalogue-thumbnails/alcoholic-drinks--spirits.jpg'),
  'alcoholic-drinks--wine': () => require('../../../assets/catalogue-thumbnails/alcoholic-drinks--wine.jpg'),
  'animal-feeds--cattle-feeds-and-supplements': () =>
    require('../../../assets/catalogue-thumbnails/animal-feeds--cattle-feeds-and-supplements.jpg'),
  'animal-feeds--fish-feeds': () => require('../../../assets/catalogue-thumbnails/animal-feeds--fish-feeds.jpg'),
  'animal-feeds--pig-feeds': () => require('../../../assets/catalogue-thumbnails/animal-feeds--pig-feeds.jpg'),
  'animal-feeds--poultry-feeds': () => require('../../../assets/catalogue-thumbnails/animal-feeds--poultry-feeds.jpg'),
  'art-supplies--clay-and-craft-paper': () =>
    require('../../../assets/catalogue-thumbnails/art-supplies--clay-and-craft-paper.jpg'),
  'art-supplies--crayons-and-colours': () =>
    require('../../../assets/catalogue-thumbnails/art-supplies--crayons-and-colours.jpg'),
  'art-supplies--paints-and-brushes': () =>
    require('../../../assets/catalogue-thumbnails/art-supplies--paints-and-brushes.jpg'),
  'audio-and-speakers--amplifiers-and-mixers': () =>
    require('../../../assets/catalogue-thumbnails/audio-and-speakers--amplifiers-and-mixers.jpg'),
  'audio-and-speakers--bluetooth-speakers': () =>
    require('../../../assets/catalogue-thumbnails/audio-and-speakers--bluetooth-speakers.jpg'),
  'audio-and-speakers--home-theatres': () =>
    require('../../../assets/catalogue-thumbnails/audio-and-speakers--home-theatres.jpg'),
  'audio-and-speakers--microphones': () =>
    require('../../../assets/catalogue-thumbnails/audio-and-speakers--microphones.jpg'),
  'audio-and-speakers--public-address-systems': () =>
    require('../../../assets/catalogue-thumbnails/audio-and-speakers--public-address-systems.jpg'),
  'audio-and-speakers--sound-bars': () =>
    require('../../../assets/catalogue-thumbnails/audio-and-speakers--sound-bars.jpg'),
  'automotive-motorcycle': () => require('../../../assets/catalogue-thumbnails/automotive-motorcycle.jpg'),
  'automotive-motorcycle--bicycle-parts': () =>
    require('../../../assets/catalogue-thumbnails/automotive-motorcycle--bicycle-parts.jpg'),
  'automotive-motorcycle--car-accessories': () =>
    require('../../../assets/catalogue-thumbnails/automotive-motorcycle--car-accessories.jpg'),
  'automotive-motorcycle--car-care': () =>
    require('../../../assets/catalogue-thumbnails/automotive-motorcycle--car-care.jpg'),
  'automotive-motorcycle--car-parts': () =>
    require('../../../assets/catalogue-thumbnails/automotive-motorcycle--car-parts.jpg'),
  'automotive-motorcycle--motorcycle-accessories-helmets': () =>
    require('../../../assets/catalogue-thumbnails/automotive-motorcycle--motorcycle-accessories-helmets.jpg'),
  'automotive-motorcycle--motorcycle-boda-boda-parts': () =>
    require('../../../assets/catalogue-thumbnails/automotive-motorcycle--motorcycle-boda-boda-parts.jpg'),
  'automotive-motorcycle--oils-lubricants': () =>
    require('../../../assets/catalogue-thumbnails/automotive-motorcycle--oils-lubricants.jpg'),
  'automotive-motorcycle--truck-and-heavy-vehicle-parts': () =>
    require('../../../assets/catalogue-thumbnails/automotive-motorcycle--truck-and-heavy-vehicle-parts.jpg'),
  'automotive-motorcycle--tyres-tubes': () =>
    require('../../../assets/catalogue-thumbnails/automotive-motorcycle--tyres-tubes.jpg'),
  'baby-bath-and-skin--baby-bathtubs': () =>
    require('../../../assets/catalogue-thumbnails/baby-bath-and-skin--baby-bathtubs.jpg'),
  'baby-bath-and-skin--baby-oils-and-lotions': () =>
    require('../../../assets/catalogue-thumbnails/baby-bath-and-skin--baby-oils-and-lotions.jpg'),
  'baby-food-and-formula--baby-porridge-and-cereals': () =>
    require('../../../assets/catalogue-thumbnails/baby-food-and-formula--baby-porridge-and-cereals.jpg'),
  'baby-food-and-formula--infant-formula': () =>
    require('../../../assets/catalogue-thumbnails/baby-food-and-formula--infant-formula.jpg'),
  'baby-kids-maternity': () => require('../../../assets/catalogue-thumbnails/baby-kids-maternity.jpg'),
  'baby-kids-maternity--baby-bath-and-skin': () =>
    require('../../../assets/catalogue-thumbnails/baby-kids-maternity--baby-bath-and-skin.jpg'),
  'baby-kids-maternity--baby-food-and-formula': () =>
    require('../../../assets/catalogue-thumbnails/baby-kids-maternity--baby-food-and-formula.jpg'),
  'baby-kids-maternity--baby-toys': () =>
    require('../../../assets/catalogue-thumbnails/baby-kids-maternity--baby-toys.jpg'),
  'baby-kids-maternity--cots-and-bedding': () =>
    require('../../../assets/catalogue-thumbnails/baby-kids-maternity--cots-and-bedding.jpg'),
  'baby-kids-maternity--diapers-and-wipes': () =>
    require('../../../assets/catalogue-thumbnails/baby-kids-maternity--diapers-and-wipes.jpg'),
  'baby-kids-maternity--feeding-bottles': () =>
    require('../../../assets/catalogue-thumbnails/baby-kids-maternity--feeding-bottles.jpg'),
  'baby-kids-maternity--maternity-wear': () =>
    require('../../../assets/catalogue-thumbnails/baby-kids-maternity--maternity-wear.jpg'),
  'baby-kids-maternity--prams-and-carriers': () =>
    require('../../../assets/catalogue-thumbnails/baby-kids-maternity--prams-and-carriers.jpg'),
  'backpacks-and-school-bags--laptop-backpacks': () =>
    require('../../../assets/catalogue-thumbnails/backpacks-and-school-bags--laptop-backpacks.jpg'),
  'backpacks-and-school-bags--school-bags': () =>
    require('../../../assets/catalogue-thumbnails/backpacks-and-school-bags--school-bags.jpg'),
  'bakery--baking-supplies': () => require('../../../assets/catalogue-thumbnails/bakery--baking-supplies.jpg'),
  'bakery--biscuits': () => require('../../../assets/catalogue-thumbnails/bakery--biscuits.jpg'),
  'bakery--bread': () => require('../../../assets/catalogue-thumbnails/bakery--bread.jpg'),
  'bakery--buns-and-doughnuts': () => require('../../../assets/catalogue-thumbnails/bakery--buns-and-doughnuts.jpg'),
  'bakery--cakes': () => require('../../../assets/catalogue-thumbnails/bakery--cakes.jpg'),
  'bakery--chapati-and-samosas': () => require('../../../assets/catalogue-thumbnails/bakery--chapati-and-samosas.jpg'),
  'basins-and-buckets--basins': () => require('../../../assets/catalogue-thumbnails/basins-and-buckets--basins.jpg'),
  'basins-and-buckets--jerrycans': () =>
    require('../../../assets/catalogue-thumbnails/basins-and-buckets--jerrycans.jpg'),
  'bath-and-body--shower-gels': () => require('../../../assets/catalogue-thumbnails/bath-and-body--shower-gels.jpg'),
  'bath-and-body--soaps': () => require('../../../assets/catalogue-thumbnails/bath-and-body--soaps.jpg'),
  'bath-and-body--sponges-and-towels': () =>
    require('../../../assets/catalogue-thumbnails/bath-and-body--sponges-and-towels.jpg'),
  'bathroom-accessories--bath-mats': () =>
    require('../../../assets/catalogue-thumbnails/bathroom-accessories--bath-mats.jpg'),
  'bathroom-accessories--shower-curtains': () =>
    require('../../../assets/catalogue-thumbnails/bathroom-accessories--shower-curtains.jpg'),
  'bathroom-accessories--soap-dishes-and-holders': () =>
    require('../../../assets/catalogue-thumbnails/bathroom-accessories--soap-dishes-and-holders.jpg'),
  'batteries--deep-cycle-and-gel-batteries': () =>
    require('../../../assets/catalogue-thumbnails/batteries--deep-cycle-and-gel-batteries.jpg'),
  'batteries--lithium-batteries': () =>
    require('../../../assets/catalogue-thumbnails/batteries--lithium-batteries.jpg'),
  'batteries--portable-power-stations': () =>
    require('../../../assets/catalogue-thumbnails/batteries--portable-power-stations.jpg'),
  'batteries-and-chargers--battery-chargers': () =>
    require('../../../assets/catalogue-thumbnails/batteries-and-chargers--battery-chargers.jpg'),
  'batteries-and-chargers--disposable-batteries': () =>
    require('../../../assets/catalogue-thumbnails/batteries-and-chargers--disposable-batteries.jpg'),
  'batteries-and-chargers--rechargeable-batteries': () =>
    require('../../../assets/catalogue-thumbnails/batteries-and-chargers--rechargeable-batteries.jpg'),
  'beauty-personal-care': () => require('../../../assets/catalogue-thumbnails/beauty-personal-care.jpg'),
  'beauty-personal-care--bath-and-body': () =>
    require('../../../assets/catalogue-thumbnails/beauty-personal-care--bath-and-body.jpg'),
  'beauty-personal-care--deodorants': () =>
    require('../../../assets/catalogue-thumbnails/beauty-personal-care--deodorants.jpg'),
  'beauty-personal-care--feminine-care': () =>
    require('../../../assets/catalogue-thumbnails/beauty-personal-care--feminine-care.jpg'),
  'beauty-personal-care--hair-care': () =>
    require('../../../assets/catalogue-thumbnails/beauty-personal-care--hair-care.jpg'),
  'beauty-personal-care--make-up': () =>
    require('../../../assets/catalogue-thumbnails/beauty-personal-care--make-up.jpg'),
  'beauty-personal-care--mens-grooming': () =>
    require('../../../assets/catalogue-thumbnails/beauty-personal-care--mens-grooming.jpg'),
  'beauty-personal-care--nail-care': () =>
    require('../../../assets/catalogue-thumbnails/beauty-personal-care--nail-care.jpg'),
  'beauty-personal-care--oral-care': () =>
    require('../../../assets/catalogue-thumbnails/beauty-personal-care--oral-care.jpg'),
  'beauty-personal-care--perfumes': () =>
    require('../../../assets/catalogue-thumbnails/beauty-personal-care--perfumes.jpg'),
  'beauty-personal-care--salon-equipment': () =>
    require('../../../assets/catalogue-thumbnails/beauty-personal-care--salon-equipment.jpg'),
  'beauty-personal-care--shaving-and-grooming': () =>
    require('../../../assets/catalogue-thumbnails/beauty-personal-care--shaving-and-grooming.jpg'),
  'beauty-personal-care--skin-care': () =>
    require('../../../assets/catalogue-thumbnails/beauty-personal-care--skin-care.jpg'),
  'beauty-personal-care--tissue-and-wipes': () =>
    require('../../../assets/catalogue-thumbnails/beauty-personal-care--tissue-and-wipes.jpg'),
  'beauty-personal-care--wigs-and-braids': () =>
    require('../../../assets/catalogue-thumbnails/beauty-personal-care--wigs-and-braids.jpg'),
  'bedding--bed-sheets': () => require('../../../assets/catalogue-thumbnails/bedding--bed-sheets.jpg'),
  'bedding--blankets-and-duvets': () =>
    require('../../../assets/catalogue-thumbnails/bedding--blankets-and-duvets.jpg'),
  'bedding--pillows': () => require('../../../assets/catalogue-thumbnails/bedding--pillows.jpg'),
  'bedding--towels': () => require('../../../assets/catalogue-thumbnails/bedding--towels.jpg'),
  'beds--double-beds': () => require('../../../assets/catalogue-thumbnails/beds--double-beds.jpg'),
  'beds--double-decker-beds': () => require('../../../assets/catalogue-thumbnails/beds--double-decker-beds.jpg'),
  'beds--headboards': () => require('../../../assets/catalogue-thumbnails/beds--headboards.jpg'),
  'beds--single-beds': () => require('../../../assets/catalogue-thumbnails/beds--single-beds.jpg'),
  'beekeeping-and-fish-farming--beehives-and-equipment': () =>
    require('../../../assets/catalogue-thumbnails/beekeeping-and-fish-farming--beehives-and-equipment.jpg'),
  'beekeeping-and-fish-farming--fish-farming-equipment': () =>
    require('../../../assets/catalogue-thumbnails/beekeeping-and-fish-farming--fish-farming-equipment.jpg'),
  'belts-and-ties--belts': () => require('../../../assets/catalogue-thumbnails/belts-and-ties--belts.jpg'),
  'belts-and-ties--ties-and-bow-ties': () =>
    require('../../../assets/catalogue-thumbnails/belts-and-ties--ties-and-bow-ties.jpg'),
  'beverages--bottled-water': () => require('../../../assets/catalogue-thumbnails/beverages--bottled-water.jpg'),
  'beverages--energy-drinks': () => require('../../../assets/catalogue-thumbnails/beverages--energy-drinks.jpg'),
  'beverages--juice': () => require('../../../assets/catalogue-thumbnails/beverages--juice.jpg'),
  'beverages--malt-drinks': () => require('../../../assets/catalogue-thumbnails/beverages--malt-drinks.jpg'),
  'beverages--soda': () => require('../../../assets/catalogue-thumbnails/beverages--soda.jpg'),
  'beverages--squash-and-concentrates': () =>
    require('../../../assets/catalogue-thumbnails/beverages--squash-and-concentrates.jpg'),
  'bicycle-parts--bicycle-brakes': () =>
    require('../../../assets/catalogue-thumbnails/bicycle-parts--bicycle-brakes.jpg'),
  'bicycle-parts--bicycle-chains-and-gears': () =>
    require('../../../assets/catalogue-thumbnails/bicycle-parts--bicycle-chains-and-gears.jpg'),
  'bicycle-parts--bicycle-seats-and-pedals': () =>
    require('../../../assets/catalogue-thumbnails/bicycle-parts--bicycle-seats-and-pedals.jpg'),
  'bicycles--bicycle-helmets-and-locks': () =>
    require('../../../assets/catalogue-thumbnails/bicycles--bicycle-helmets-and-locks.jpg'),
  'bicycles--childrens-bicycles': () =>
    require('../../../assets/catalogue-thumbnails/bicycles--childrens-bicycles.jpg'),
  'bicycles--mountain-bikes': () => require('../../../assets/catalogue-thumbnails/bicycles--mountain-bikes.jpg'),
  'bicycles--road-bikes': () => require('../../../assets/catalogue-thumbnails/bicycles--road-bikes.jpg'),
  'blenders-and-juicers--blenders': () =>
    require('../../../assets/catalogue-thumbnails/blenders-and-juicers--blenders.jpg'),
  'blenders-and-juicers--juice-extractors': () =>
    require('../../../assets/catalogue-thumbnails/blenders-and-juicers--juice-extractors.jpg'),
  'blenders-and-juicers--mixers-and-beaters': () =>
    require('../../../assets/catalogue-thumbnails/blenders-and-juicers--mixers-and-beaters.jpg'),
  'books-stationery': () => require('../../../assets/catalogue-thumbnails/books-stationery.jpg'),
  'books-stationery--art-supplies': () =>
    require('../../../assets/catalogue-thumbnails/books-stationery--art-supplies.jpg'),
  'books-stationery--childrens-books': () =>
    require('../../../assets/catalogue-thumbnails/books-stationery--childrens-books.jpg'),
  'books-stationery--diaries-and-calendars': () =>
    require('../../../assets/catalogue-thumbnails/books-stationery--diaries-and-calendars.jpg'),
  'books-stationery--exercise-books': () =>
    require('../../../assets/catalogue-thumbnails/books-stationery--exercise-books.jpg'),
  'books-stationery--magazines-and-newspapers': () =>
    require('../../../assets/catalogue-thumbnails/books-stationery--magazines-and-newspapers.jpg'),
  'books-stationery--maps-and-charts': () =>
    require('../../../assets/catalogue-thumbnails/books-stationery--maps-and-charts.jpg'),
  'books-stationery--novels': () => require('../../../assets/catalogue-thumbnails/books-stationery--novels.jpg'),
  'books-stationery--paper-and-card': () =>
    require('../../../assets/catalogue-thumbnails/books-stationery--paper-and-card.jpg'),
  'books-stationery--pens-and-pencils': () =>
    require('../../../assets/catalogue-thumbnails/books-stationery--pens-and-pencils.jpg'),
  'books-stationery--religious-books': () =>
    require('../../../assets/catalogue-thumbnails/books-stationery--religious-books.jpg'),
  'books-stationery--school-books': () =>
    require('../../../assets/catalogue-thumbnails/books-stationery--school-books.jpg'),
  'books-stationery--school-sets-and-geometry': () =>
    require('../../../assets/catalogue-thumbnails/books-stationery--school-sets-and-geometry.jpg'),
  'breakfast-foods--jam-and-peanut-butter': () =>
    require('../../../assets/catalogue-thumbnails/breakfast-foods--jam-and-peanut-butter.jpg'),
  'breakfast-foods--oats-and-muesli': () =>
    require('../../../assets/catalogue-thumbnails/breakfast-foods--oats-and-muesli.jpg'),
  'breakfast-foods--porridge-flour': () =>
    require('../../../assets/catalogue-thumbnails/breakfast-foods--porridge-flour.jpg'),
  'bulbs-lamps--ceiling-and-wall-lights': () =>
    require('../../../assets/catalogue-thumbnails/bulbs-lamps--ceiling-and-wall-lights.jpg'),
  'bulbs-lamps--floor-and-table-lamps': () =>
    require('../../../assets/catalogue-thumbnails/bulbs-lamps--floor-and-table-lamps.jpg'),
  'bulbs-lamps--led-bulbs': () => require('../../../assets/catalogue-thumbnails/bulbs-lamps--led-bulbs.jpg'),
  'bulbs-lamps--tubes-and-fittings': () =>
    require('../../../assets/catalogue-thumbnails/bulbs-lamps--tubes-and-fittings.jpg'),
  'calculators--desk-calculators': () =>
    require('../../../assets/catalogue-thumbnails/calculators--desk-calculators.jpg'),
  'calculators--scientific-calculators': () =>
    require('../../../assets/catalogue-thumbnails/calculators--scientific-calculators.jpg'),
  'cameras-and-photography--camera-bags-and-batteries': () =>
    require('../../../assets/catalogue-thumbnails/cameras-and-photography--camera-bags-and-batteries.jpg'),
  'cameras-and-photography--digital-cameras': () =>
    require('../../../assets/catalogue-thumbnails/cameras-and-photography--digital-cameras.jpg'),
  'cameras-and-photography--lenses-and-tripods': () =>
    require('../../../assets/catalogue-thumbnails/cameras-and-photography--lenses-and-tripods.jpg'),
  'cameras-and-photography--lighting-and-studio': () =>
    require('../../../assets/catalogue-thumbnails/cameras-and-photography--lighting-and-studio.jpg'),
  'cameras-and-photography--video-cameras': () =>
    require('../../../assets/catalogue-thumbnails/cameras-and-photography--video-cameras.jpg'),
  'camping-and-hiking--hiking-gear': () =>
    require('../../../assets/catalogue-thumbnails/camping-and-hiking--hiking-gear.jpg'),
  'camping-and-hiking--sleeping-bags': () =>
    require('../../../assets/catalogue-thumbnails/camping-and-hiking--sleeping-bags.jpg'),
  'camping-and-hiking--tents': () => require('../../../assets/catalogue-thumbnails/camping-and-hiking--tents.jpg'),
  'candles-and-lamps--candles': () => require('../../../assets/catalogue-thumbnails/candles-and-lamps--candles.jpg'),
  'candles-and-lamps--paraffin-lamps': () =>
    require('../../../assets/catalogue-thumbnails/candles-and-lamps--paraffin-lamps.jpg'),
  'canned-and-packaged-food--canned-beans-and-vegetables': () =>
    require('../../../assets/catalogue-thumbnails/canned-and-packaged-food--canned-beans-and-vegetables.jpg'),
  'canned-and-packaged-food--canned-fish': () =>
    require('../../../assets/catalogue-thumbnails/canned-and-packaged-food--canned-fish.jpg'),
  'canned-and-packaged-food--canned-meat': () =>
    require('../../../assets/catalogue-thumbnails/canned-and-packaged-food--canned-meat.jpg'),
  'canned-and-packaged-food--canned-tomatoes': () =>
    require('../../../assets/catalogue-thumbnails/canned-and-packaged-food--canned-tomatoes.jpg'),
  'car-accessories--car-covers': () => require('../../../assets/catalogue-thumbnails/car-accessories--car-covers.jpg'),
  'car-accessories--car-electronics': () =>
    require('../../../assets/catalogue-thumbnails/car-accessories--car-electronics.jpg'),
  'car-accessories--car-safety-and-emergency': () =>
    require('../../../assets/catalogue-thumbnails/car-accessories--car-safety-and-emergency.jpg'),
  'car-accessories--seat-covers-and-mats': () =>
    require('../../../assets/catalogue-thumbnails/car-accessories--seat-covers-and-mats.jpg'),
  'car-accessories--steering-and-interior-covers': () =>
    require('../../../assets/catalogue-thumbnails/car-accessories--steering-and-interior-covers.jpg'),
  'car-care--car-wash-and-polish': () =>
    require('../../../assets/catalogue-thumbnails/car-care--car-wash-and-polish.jpg'),
  'car-care--tyre-pumps-and-gauges': () =>
    require('../../../assets/catalogue-thumbnails/car-care--tyre-pumps-and-gauges.jpg'),
  'car-parts--body-parts-and-mirrors': () =>
    require('../../../assets/catalogue-thumbnails/car-parts--body-parts-and-mirrors.jpg'),
  'car-parts--brakes-and-suspension': () =>
    require('../../../assets/catalogue-thumbnails/car-parts--brakes-and-suspension.jpg'),
  'car-parts--car-batteries': () => require('../../../assets/catalogue-thumbnails/car-parts--car-batteries.jpg'),
  'car-parts--cooling-and-radiators': () =>
    require('../../../assets/catalogue-thumbnails/car-parts--cooling-and-radiators.jpg'),
  'car-parts--electrical-and-lighting': () =>
    require('../../../assets/catalogue-thumbnails/car-parts--electrical-and-lighting.jpg'),
  'car-parts--engine-parts': () => require('../../../assets/catalogue-thumbnails/car-parts--engine-parts.jpg'),
  'car-parts--exhausts': () => require('../../../assets/catalogue-thumbnails/car-parts--exhausts.jpg'),
  'car-parts--filters': () => require('../../../assets/catalogue-thumbnails/car-parts--filters.jpg'),
  'car-parts--gearbox-and-clutch': () =>
    require('../../../assets/catalogue-thumbnails/car-parts--gearbox-and-clutch.jpg'),
  'car-parts--steering-parts': () => require('../../../assets/catalogue-thumbnails/car-parts--steering-parts.jpg'),
  'carpets-and-mats--carpets': () => require('../../../assets/catalogue-thumbnails/carpets-and-mats--carpets.jpg'),
  'carpets-and-mats--door-mats': () => require('../../../assets/catalogue-thumbnails/carpets-and-mats--door-mats.jpg'),
  'carpets-and-mats--traditional-mats': () =>
    require('../../../assets/catalogue-thumbnails/carpets-and-mats--traditional-mats.jpg'),
  'cars--pick-ups': () => require('../../../assets/catalogue-thumbnails/cars--pick-ups.jpg'),
  'cars--saloon-cars': () => require('../../../assets/catalogue-thumbnails/cars--saloon-cars.jpg'),
  'cars--suvs-and-4x4': () => require('../../../assets/catalogue-thumbnails/cars--suvs-and-4x4.jpg'),
  'cars--vans-and-minibuses': () => require('../../../assets/catalogue-thumbnails/cars--vans-and-minibuses.jpg'),
  'cat-food-and-supplies--cat-food': () =>
    require('../../../assets/catalogue-thumbnails/cat-food-and-supplies--cat-food.jpg'),
  'cat-food-and-supplies--cat-litter': () =>
    require('../../../assets/catalogue-thumbnails/cat-food-and-supplies--cat-litter.jpg'),
  'cement-sand--aggregates-and-stones': () =>
    require('../../../assets/catalogue-thumbnails/cement-sand--aggregates-and-stones.jpg'),
  'cement-sand--bricks-and-blocks': () =>
    require('../../../assets/catalogue-thumbnails/cement-sand--bricks-and-blocks.jpg'),
  'cement-sand--cement': () => require('../../../assets/catalogue-thumbnails/cement-sand--cement.jpg'),
  'cement-sand--sand': () => require('../../../assets/catalogue-thumbnails/cement-sand--sand.jpg'),
  'chargers-and-cables--car-phone-chargers': () =>
    require('../../../assets/catalogue-thumbnails/chargers-and-cables--car-phone-chargers.jpg'),
  'chargers-and-cables--charging-cables': () =>
    require('../../../assets/catalogue-thumbnails/chargers-and-cables--charging-cables.jpg'),
  'chargers-and-cables--wall-chargers': () =>
    require('../../../assets/catalogue-thumbnails/chargers-and-cables--wall-chargers.jpg'),
  'chargers-and-cables--wireless-chargers': () =>
    require('../../../assets/catalogue-thumbnails/chargers-and-cables--wireless-chargers.jpg'),
  'childrens-clothing--baby-clothes': () =>
    require('../../../assets/catalogue-thumbnails/childrens-clothing--baby-clothes.jpg'),
  'childrens-clothing--boys-clothes': () =>
    require('../../../assets/catalogue-thumbnails/childrens-clothing--boys-clothes.jpg'),
  'childrens-clothing--girls-clothes': () =>
    require('../../../assets/catalogue-thumbnails/childrens-clothing--girls-clothes.jpg'),
  'childrens-clothing--school-uniforms': () =>
    require('../../../assets/catalogue-thumbnails/childrens-clothing--school-uniforms.jpg'),
  'childrens-shoes--baby-shoes': () => require('../../../assets/catalogue-thumbnails/childrens-shoes--baby-shoes.jpg'),
  'childrens-shoes--school-shoes': () =>
    require('../../../assets/catalogue-thumbnails/childrens-shoes--school-shoes.jpg'),
  'childrens-shoes--sneakers': () => require('../../../assets/catalogue-thumbnails/childrens-shoes--sneakers.jpg'),
  'chronic-care--asthma-care-supplies': () =>
    require('../../../assets/catalogue-thumbnails/chronic-care--asthma-care-supplies.jpg'),
  'chronic-care--blood-pressure-care-supplies': () =>
    require('../../../assets/catalogue-thumbnails/chronic-care--blood-pressure-care-supplies.jpg'),
  'chronic-care--diabetes-care-supplies': () =>
    require('../../../assets/catalogue-thumbnails/chronic-care--diabetes-care-supplies.jpg'),
  'cleaning-supplies--air-fresheners': () =>
    require('../../../assets/catalogue-thumbnails/cleaning-supplies--air-fresheners.jpg'),
  'cleaning-supplies--bins': () => require('../../../assets/catalogue-thumbnails/cleaning-supplies--bins.jpg'),
  'cleaning-supplies--brooms-and-mops': () =>
    require('../../../assets/catalogue-thumbnails/cleaning-supplies--brooms-and-mops.jpg'),
  'cleaning-supplies--buckets': () => require('../../../assets/catalogue-thumbnails/cleaning-supplies--buckets.jpg'),
  'cleaning-supplies--detergents-and-soap': () =>
    require('../../../assets/catalogue-thumbnails/cleaning-supplies--detergents-and-soap.jpg'),
  'cleaning-supplies--disinfectants': () =>
    require('../../../assets/catalogue-thumbnails/cleaning-supplies--disinfectants.jpg'),
  'cleaning-supplies--sponges-and-cloths': () =>
    require('../../../assets/catalogue-thumbnails/cleaning-supplies--sponges-and-cloths.jpg'),
  'cleaning-supplies--toilet-paper': () =>
    require('../../../assets/catalogue-thumbnails/cleaning-supplies--toilet-paper.jpg'),
  'clocks--alarm-clocks': () => require('../../../assets/catalogue-thumbnails/clocks--alarm-clocks.jpg'),
  'clocks--wall-clocks': () => require('../../../assets/catalogue-thumbnails/clocks--wall-clocks.jpg'),
  'commercial-property--hotels-and-schools': () =>
    require('../../../assets/catalogue-thumbnails/commercial-property--hotels-and-schools.jpg'),
  'commercial-property--shops-and-offices': () =>
    require('../../../assets/catalogue-thumbnails/commercial-property--shops-and-offices.jpg'),
  'commercial-property--warehouses': () =>
    require('../../../assets/catalogue-thumbnails/commercial-property--warehouses.jpg'),
  'computer-accessories--cooling-pads-and-stands': () =>
    require('../../../assets/catalogue-thumbnails/computer-accessories--cooling-pads-and-stands.jpg'),
  'computer-accessories--keyboards': () =>
    require('../../../assets/catalogue-thumbnails/computer-accessories--keyboards.jpg'),
  'computer-accessories--mice': () => require('../../../assets/catalogue-thumbnails/computer-accessories--mice.jpg'),
  'computer-accessories--usb-hubs-and-adapters': () =>
    require('../../../assets/catalogue-thumbnails/computer-accessories--usb-hubs-and-adapters.jpg'),
  'computer-accessories--webcams': () =>
    require('../../../assets/catalogue-thumbnails/computer-accessories--webcams.jpg'),
  'computer-parts--computer-memory': () =>
    require('../../../assets/catalogue-thumbnails/computer-parts--computer-memory.jpg'),
  'computer-parts--graphics-cards': () =>
    require('../../../assets/catalogue-thumbnails/computer-parts--graphics-cards.jpg'),
  'computer-parts--laptop-batteries-and-screens': () =>
    require('../../../assets/catalogue-thumbnails/computer-parts--laptop-batteries-and-screens.jpg'),
  'computer-parts--power-supplies': () =>
    require('../../../assets/catalogue-thumbnails/computer-parts--power-supplies.jpg'),
  'computer-parts--processors': () => require('../../../assets/catalogue-thumbnails/computer-parts--processors.jpg'),
  'computers-office-equipment': () => require('../../../assets/catalogue-thumbnails/computers-office-equipment.jpg'),
  'computers-office-equipment--calculators': () =>
    require('../../../assets/catalogue-thumbnails/computers-office-equipment--calculators.jpg'),
  'computers-office-equipment--computer-accessories': () =>
    require('../../../assets/catalogue-thumbnails/computers-office-equipment--computer-accessories.jpg'),
  'computers-office-equipment--computer-parts': () =>
    require('../../../assets/catalogue-thumbnails/computers-office-equipment--computer-parts.jpg'),
  'computers-office-equipment--desktop-computers': () =>
    require('../../../assets/catalogue-thumbnails/computers-office-equipment--desktop-computers.jpg'),
  'computers-office-equipment--laptops': () =>
    require('../../../assets/catalogue-thumbnails/computers-office-equipment--laptops.jpg'),
  'computers-office-equipment--monitors': () =>
    require('../../../assets/catalogue-thumbnails/computers-office-equipment--monitors.jpg'),
  'computers-office-equipment--networking-and-wi-fi': () =>
    require('../../../assets/catalogue-thumbnails/computers-office-equipment--networking-and-wi-fi.jpg'),
  'computers-office-equipment--office-furniture': () =>
    require('../../../assets/catalogue-thumbnails/computers-office-equipment--office-furniture.jpg'),
  'computers-office-equipment--office-supplies': () =>
    require('../../../assets/catalogue-thumbnails/computers-office-equipment--office-supplies.jpg'),
  'computers-office-equipment--point-of-sale-equipment': () =>
    require('../../../assets/catalogue-thumbnails/computers-office-equipment--point-of-sale-equipment.jpg'),
  'computers-office-equipment--printers-scanners-ink': () =>
    require('../../../assets/catalogue-thumbnails/computers-office-equipment--printers-scanners-ink.jpg'),
  'computers-office-equipment--projectors': () =>
    require('../../../assets/catalogue-thumbnails/computers-office-equipment--projectors.jpg'),
  'computers-office-equipment--servers': () =>
    require('../../../assets/catalogue-thumbnails/computers-office-equipment--servers.jpg'),
  'computers-office-equipment--shredders-and-binders': () =>
    require('../../../assets/catalogue-thumbnails/computers-office-equipment--shredders-and-binders.jpg'),
  'computers-office-equipment--software': () =>
    require('../../../assets/catalogue-thumbnails/computers-office-equipment--software.jpg'),
  'computers-office-equipment--storage-devices': () =>
    require('../../../assets/catalogue-thumbnails/computers-office-equipment--storage-devices.jpg'),
  'cookers-and-ovens--charcoal-and-energy-saving-stoves': () =>
    require('../../../assets/catalogue-thumbnails/cookers-and-ovens--charcoal-and-energy-saving-stoves.jpg'),
  'cookers-and-ovens--electric-cookers': () =>
    require('../../../assets/catalogue-thumbnails/cookers-and-ovens--electric-cookers.jpg'),
  'cookers-and-ovens--gas-cookers': () =>
    require('../../../assets/catalogue-thumbnails/cookers-and-ovens--gas-cookers.jpg'),
  'cookers-and-ovens--hot-plates': () =>
    require('../../../assets/catalogue-thumbnails/cookers-and-ovens--hot-plates.jpg'),
  'cooking-oil-and-fats--cooking-fat': () =>
    require('../../../assets/catalogue-thumbnails/cooking-oil-and-fats--cooking-fat.jpg'),
  'cooking-oil-and-fats--olive-oil': () =>
    require('../../../assets/catalogue-thumbnails/cooking-oil-and-fats--olive-oil.jpg'),
  'cooking-oil-and-fats--sunflower-and-vegetable-oil': () =>
    require('../../../assets/catalogue-thumbnails/cooking-oil-and-fats--sunflower-and-vegetable-oil.jpg'),
  'cookware--baking-trays': () => require('../../../assets/catalogue-thumbnails/cookware--baking-trays.jpg'),
  'cookware--frying-pans': () => require('../../../assets/catalogue-thumbnails/cookware--frying-pans.jpg'),
  'cookware--pressure-cookers': () => require('../../../assets/catalogue-thumbnails/cookware--pressure-cookers.jpg'),
  'cookware--saucepans-and-pots': () =>
    require('../../../assets/catalogue-thumbnails/cookware--saucepans-and-pots.jpg'),
  'cots-and-bedding--baby-blankets': () =>
    require('../../../assets/catalogue-thumbnails/cots-and-bedding--baby-blankets.jpg'),
  'cots-and-bedding--baby-cots': () => require('../../../assets/catalogue-thumbnails/cots-and-bedding--baby-cots.jpg'),
  'cots-and-bedding--baby-mosquito-nets': () =>
    require('../../../assets/catalogue-thumbnails/cots-and-bedding--baby-mosquito-nets.jpg'),
  'crafts-and-souvenirs--barkcloth-crafts': () =>
    require('../../../assets/catalogue-thumbnails/crafts-and-souvenirs--barkcloth-crafts.jpg'),
  'crafts-and-souvenirs--baskets': () =>
    require('../../../assets/catalogue-thumbnails/crafts-and-souvenirs--baskets.jpg'),
  'crafts-and-souvenirs--wood-carvings': () =>
    require('../../../assets/catalogue-thumbnails/crafts-and-souvenirs--wood-carvings.jpg'),
  'curtains-and-blinds--curtain-rods-and-rails': () =>
    require('../../../assets/catalogue-thumbnails/curtains-and-blinds--curtain-rods-and-rails.jpg'),
  'curtains-and-blinds--curtains': () =>
    require('../../../assets/catalogue-thumbnails/curtains-and-blinds--curtains.jpg'),
  'curtains-and-blinds--window-blinds': () =>
    require('../../../assets/catalogue-thumbnails/curtains-and-blinds--window-blinds.jpg'),
  'dairy-eggs--butter-and-margarine': () =>
    require('../../../assets/catalogue-thumbnails/dairy-eggs--butter-and-margarine.jpg'),
  'dairy-eggs--cheese': () => require('../../../assets/catalogue-thumbnails/dairy-eggs--cheese.jpg'),
  'dairy-eggs--eggs': () => require('../../../assets/catalogue-thumbnails/dairy-eggs--eggs.jpg'),
  'dairy-eggs--ghee-and-cream': () => require('../../../assets/catalogue-thumbnails/dairy-eggs--ghee-and-cream.jpg'),
  'dairy-eggs--ice-cream': () => require('../../../assets/catalogue-thumbnails/dairy-eggs--ice-cream.jpg'),
  'dairy-eggs--milk': () => require('../../../assets/catalogue-thumbnails/dairy-eggs--milk.jpg'),
  'dairy-eggs--yoghurt': () => require('../../../assets/catalogue-thumbnails/dairy-eggs--yoghurt.jpg'),
  'decorative-lighting-and-ambient-lights--ambient-night-light': () =>
    require('../../../assets/catalogue-thumbnails/decorative-lighting-and-ambient-lights--ambient-night-light.jpg'),
  'decorative-lighting-and-ambient-lights--basic-fairy-lights': () =>
    require('../../../assets/catalogue-thumbnails/decorative-lighting-and-ambient-lights--basic-fairy-lights.jpg'),
  'decorative-lighting-and-ambient-lights--candle-style-led-lights': () =>
    require('../../../assets/catalogue-thumbnails/decorative-lighting-and-ambient-lights--candle-style-led-lights.jpg'),
  'decorative-lighting-and-ambient-lights--decorative-lantern': () =>
    require('../../../assets/catalogue-thumbnails/decorative-lighting-and-ambient-lights--decorative-lantern.jpg'),
  'decorative-lighting-and-ambient-lights--decorative-led-string-lights': () =>
    require('../../../assets/catalogue-thumbnails/decorative-lighting-and-ambient-lights--decorative-led-string-lights.jpg'),
  'decorative-lighting-and-ambient-lights--decorative-table-lamp': () =>
    require('../../../assets/catalogue-thumbnails/decorative-lighting-and-ambient-lights--decorative-table-lamp.jpg'),
  'decorative-lighting-and-ambient-lights--led-star-or-galaxy-projector': () =>
    require('../../../assets/catalogue-thumbnails/decorative-lighting-and-ambient-lights--led-star-or-galaxy-projector.jpg'),
  'decorative-lighting-and-ambient-lights--led-strip-lights': () =>
    require('../../../assets/catalogue-thumbnails/decorative-lighting-and-ambient-lights--led-strip-lights.jpg'),
  'decorative-lighting-and-ambient-lights--premium-bedside-lamp': () =>
    require('../../../assets/catalogue-thumbnails/decorative-lighting-and-ambient-lights--premium-bedside-lamp.jpg'),
  'decorative-lighting-and-ambient-lights--solar-decorative-string-lights': () =>
    require('../../../assets/catalogue-thumbnails/decorative-lighting-and-ambient-lights--solar-decorative-string-lights.jpg'),
  'desktop-computers--all-in-one-computers': () =>
    require('../../../assets/catalogue-thumbnails/desktop-computers--all-in-one-computers.jpg'),
  'desktop-computers--mini-computers': () =>
    require('../../../assets/catalogue-thumbnails/desktop-computers--mini-computers.jpg'),
  'desktop-computers--refurbished-desktop-computers': () =>
    require('../../../assets/catalogue-thumbnails/desktop-computers--refurbished-desktop-computers.jpg'),
  'desktop-computers--tower-computers': () =>
    require('../../../assets/catalogue-thumbnails/desktop-computers--tower-computers.jpg'),
  'diapers-and-wipes--baby-wipes': () =>
    require('../../../assets/catalogue-thumbnails/diapers-and-wipes--baby-wipes.jpg'),
  'diapers-and-wipes--cloth-diapers': () =>
    require('../../../assets/catalogue-thumbnails/diapers-and-wipes--cloth-diapers.jpg'),
  'diapers-and-wipes--disposable-diapers': () =>
    require('../../../assets/catalogue-thumbnails/diapers-and-wipes--disposable-diapers.jpg'),
  'dining-tables-and-chairs--bar-stools': () =>
    require('../../../assets/catalogue-thumbnails/dining-tables-and-chairs--bar-stools.jpg'),
  'dining-tables-and-chairs--coffee-tables': () =>
    require('../../../assets/catalogue-thumbnails/dining-tables-and-chairs--coffee-tables.jpg'),
  'dining-tables-and-chairs--dining-sets': () =>
    require('../../../assets/catalogue-thumbnails/dining-tables-and-chairs--dining-sets.jpg'),
  'dog-food-and-supplies--dog-food': () =>
    require('../../../assets/catalogue-thumbnails/dog-food-and-supplies--dog-food.jpg'),
  'dog-food-and-supplies--leads-and-collars': () =>
    require('../../../assets/catalogue-thumbnails/dog-food-and-supplies--leads-and-collars.jpg'),
  'dolls-and-soft-toys--dolls': () => require('../../../assets/catalogue-thumbnails/dolls-and-soft-toys--dolls.jpg'),
  'dolls-and-soft-toys--teddy-bears': () =>
    require('../../../assets/catalogue-thumbnails/dolls-and-soft-toys--teddy-bears.jpg'),
  'doors-windows-locks--doors': () => require('../../../assets/catalogue-thumbnails/doors-windows-locks--doors.jpg'),
  'doors-windows-locks--locks-and-handles': () =>
    require('../../../assets/catalogue-thumbnails/doors-windows-locks--locks-and-handles.jpg'),
  'doors-windows-locks--windows-and-glass': () =>
    require('../../../assets/catalogue-thumbnails/doors-windows-locks--windows-and-glass.jpg'),
  'earphones-and-headsets--phone-headsets': () =>
    require('../../../assets/catalogue-thumbnails/earphones-and-headsets--phone-headsets.jpg'),
  'earphones-and-headsets--wired-earphones': () =>
    require('../../../assets/catalogue-thumbnails/earphones-and-headsets--wired-earphones.jpg'),
  'earphones-and-headsets--wireless-earbuds': () =>
    require('../../../assets/catalogue-thumbnails/earphones-and-headsets--wireless-earbuds.jpg'),
  'electrical-lighting': () => require('../../../assets/catalogue-thumbnails/electrical-lighting.jpg'),
  'electrical-lighting--bulbs-lamps': () =>
    require('../../../assets/catalogue-thumbnails/electrical-lighting--bulbs-lamps.jpg'),
  'electrical-lighting--circuit-breakers-boards': () =>
    require('../../../assets/catalogue-thumbnails/electrical-lighting--circuit-breakers-boards.jpg'),
  'electrical-lighting--conduits-trunking-and-accessories': () =>
    require('../../../assets/catalogue-thumbnails/electrical-lighting--conduits-trunking-and-accessories.jpg'),
  'electrical-lighting--decorative-lighting-and-ambient-lights': () =>
    require('../../../assets/catalogue-thumbnails/electrical-lighting--decorative-lighting-and-ambient-lights.jpg'),
  'electrical-lighting--electrical-tools-and-testers': () =>
    require('../../../assets/catalogue-thumbnails/electrical-lighting--electrical-tools-and-testers.jpg'),
  'electrical-lighting--extension-cables': () =>
    require('../../../assets/catalogue-thumbnails/electrical-lighting--extension-cables.jpg'),
  'electrical-lighting--security-lights': () =>
    require('../../../assets/catalogue-thumbnails/electrical-lighting--security-lights.jpg'),
  'electrical-lighting--switches-sockets': () =>
    require('../../../assets/catalogue-thumbnails/electrical-lighting--switches-sockets.jpg'),
  'electrical-lighting--torches-rechargeable-lamps': () =>
    require('../../../assets/catalogue-thumbnails/electrical-lighting--torches-rechargeable-lamps.jpg'),
  'electrical-lighting--wires-cables': () =>
    require('../../../assets/catalogue-thumbnails/electrical-lighting--wires-cables.jpg'),
  // This key is a valid identifier, so it stands without quotes, while keys with hyphens need
  // them. It is still the string 'electronics' at run time, and
  // `catalogueThumbnail('electronics')` finds it like the quoted ones. The path is spelled out in
  // full, as in the other entries, because the React Native bundler resolves `require` from a
  // literal string at build time; a path put together from the key would not be bundled.
  electronics: () => require('../../../assets/catalogue-thumbnails/electronics.jpg'),
  'electronics--audio-and-speakers': () =>
    require('../../../assets/catalogue-thumbnails/electronics--audio-and-speakers.jpg'),
  'electronics--batteries-and-chargers': () =>
    require('../../../assets/catalogue-thumbnails/electronics--batteries-and-chargers.jpg'),
  'electronics--cameras-and-photography': () =>
    require('../../../assets/catalogue-thumbnails/electronics--cameras-and-photography.jpg'),
  'electronics--decoders-and-satellite-dishes': () =>
    require('../../../assets/catalogue-thumbnails/electronics--decoders-and-satellite-dishes.jpg'),
  'electronics--drones': () => require('../../../assets/catalogue-thumbnails/electronics--drones.jpg'),
  'electronics--dvd-players-and-projectors': () =>
    require('../../../assets/catalogue-thumbnails/electronics--dvd-players-and-projectors.jpg'),
  'electronics--headphones': () => require('../../../assets/catalogue-thumbnails/electronics--headphones.jpg'),
  'electronics--radios': () => require('../../../assets/catalogue-thumbnails/electronics--radios.jpg'),
  'electronics--smart-home-devices': () =>
    require('../../../assets/catalogue-thumbnails/electronics--smart-home-devices.jpg'),
  'electronics--televisions': () => require('../../../assets/catalogue-thumbnails/electronics--televisions.jpg'),
  'electronics--video-games-and-consoles': () =>
    require('../../../assets/catalogue-thumbnails/electronics--video-games-and-consoles.jpg'),
  'electronics--video-systems': () => require('../../../assets/catalogue-thumbnails/electronics--video-systems.jpg'),
  'fabrics-and-tailoring-supplies--kitenge-and-prints': () =>
    require('../../../assets/catalogue-thumbnails/fabrics-and-tailoring-supplies--kitenge-and-prints.jpg'),
  'fabrics-and-tailoring-supplies--lace-and-trimmings': () =>
    require('../../../assets/catalogue-thumbnails/fabrics-and-tailoring-supplies--lace-and-trimmings.jpg'),
  'fabrics-and-tailoring-supplies--plain-fabrics': () =>
    require('../../../assets/catalogue-thumbnails/fabrics-and-tailoring-supplies--plain-fabrics.jpg'),
  'fabrics-and-tailoring-supplies--threads-needles-and-buttons': () =>
    require('../../../assets/catalogue-thumbnails/fabrics-and-tailoring-supplies--threads-needles-and-buttons.jpg'),
  'family-planning-sexual-health--condoms': () =>
    require('../../../assets/catalogue-thumbnails/family-planning-sexual-health--condoms.jpg'),
  'family-planning-sexual-health--contraceptives-non-prescription': () =>
    require('../../../assets/catalogue-thumbnails/family-planning-sexual-health--contraceptives-non-prescription.jpg'),
  'family-planning-sexual-health--lubricants-and-intimate-health': () =>
    require('../../../assets/catalogue-thumbnails/family-planning-sexual-health--lubricants-and-intimate-health.jpg'),
  'family-planning-sexual-health--pregnancy-and-ovulation-tests': () =>
    require('../../../assets/catalogue-thumbnails/family-planning-sexual-health--pregnancy-and-ovulation-tests.jpg'),
  'fans--ceiling-fans': () => require('../../../assets/catalogue-thumbnails/fans--ceiling-fans.jpg'),
  'fans--rechargeable-fans': () => require('../../../assets/catalogue-thumbnails/fans--rechargeable-fans.jpg'),
  'fans--standing-fans': () => require('../../../assets/catalogue-thumbnails/fans--standing-fans.jpg'),
  'farm-machinery--maize-mills-and-processing-machines': () =>
    require('../../../assets/catalogue-thumbnails/farm-machinery--maize-mills-and-processing-machines.jpg'),
  'farm-machinery--tractors-implements': () =>
    require('../../../assets/catalogue-thumbnails/farm-machinery--tractors-implements.jpg'),
  'farm-produce--beans': () => require('../../../assets/catalogue-thumbnails/farm-produce--beans.jpg'),
  'farm-produce--cassava': () => require('../../../assets/catalogue-thumbnails/farm-produce--cassava.jpg'),
  'farm-produce--cattle': () => require('../../../assets/catalogue-thumbnails/farm-produce--cattle.jpg'),
  'farm-produce--chickens': () => require('../../../assets/catalogue-thumbnails/farm-produce--chickens.jpg'),
  'farm-produce--chicks': () => require('../../../assets/catalogue-thumbnails/farm-produce--chicks.jpg'),
  'farm-produce--coffee': () => require('../../../assets/catalogue-thumbnails/farm-produce--coffee.jpg'),
  'farm-produce--compost': () => require('../../../assets/catalogue-thumbnails/farm-produce--compost.jpg'),
  'farm-produce--cuttings': () => require('../../../assets/catalogue-thumbnails/farm-produce--cuttings.jpg'),
  'farm-produce--ducks': () => require('../../../assets/catalogue-thumbnails/farm-produce--ducks.jpg'),
  'farm-produce--eggs': () => require('../../../assets/catalogue-thumbnails/farm-produce--eggs.jpg'),
  'farm-produce--fingerlings': () => require('../../../assets/catalogue-thumbnails/farm-produce--fingerlings.jpg'),
  'farm-produce--fresh-fish': () => require('../../../assets/catalogue-thumbnails/farm-produce--fresh-fish.jpg'),
  'farm-produce--fruits': () => require('../../../assets/catalogue-thumbnails/farm-produce--fruits.jpg'),
  'farm-produce--goats': () => require('../../../assets/catalogue-thumbnails/farm-produce--goats.jpg'),
  'farm-produce--groundnuts': () => require('../../../assets/catalogue-thumbnails/farm-produce--groundnuts.jpg'),
  'farm-produce--honey': () => require('../../../assets/catalogue-thumbnails/farm-produce--honey.jpg'),
  'farm-produce--irish-potatoes': () =>
    require('../../../assets/catalogue-thumbnails/farm-produce--irish-potatoes.jpg'),
  'farm-produce--leafy-vegetables': () =>
    require('../../../assets/catalogue-thumbnails/farm-produce--leafy-vegetables.jpg'),
  'farm-produce--live-fish': () => require('../../../assets/catalogue-thumbnails/farm-produce--live-fish.jpg'),
  'farm-produce--maize': () => require('../../../assets/catalogue-thumbnails/farm-produce--maize.jpg'),
  'farm-produce--manure': () => require('../../../assets/catalogue-thumbnails/farm-produce--manure.jpg'),
  'farm-produce--matooke': () => require('../../../assets/catalogue-thumbnails/farm-produce--matooke.jpg'),
  'farm-produce--milk': () => require('../../../assets/catalogue-thumbnails/farm-produce--milk.jpg'),
  'farm-produce--millet': () => require('../../../assets/catalogue-thumbnails/farm-produce--millet.jpg'),
  'farm-produce--onions': () => require('../../../assets/catalogue-thumbnails/farm-produce--onions.jpg'),
  'farm-produce--other-vegetables': () =>
    require('../../../assets/catalogue-thumbnails/farm-produce--other-vegetables.jpg'),
  'farm-produce--pigs': () => require('../../../assets/catalogue-thumbnails/farm-produce--pigs.jpg'),
  'farm-produce--planting-seed': () => require('../../../assets/catalogue-thumbnails/farm-produce--planting-seed.jpg'),
  'farm-produce--rabbits': () => require('../../../assets/catalogue-thumbnails/farm-produce--rabbits.jpg'),
  'farm-produce--rice': () => require('../../../assets/catalogue-thumbnails/farm-produce--rice.jpg'),
  'farm-produce--seedlings': () => require('../../../assets/catalogue-thumbnails/farm-produce--seedlings.jpg'),
  'farm-produce--sheep': () => require('../../../assets/catalogue-thumbnails/farm-produce--sheep.jpg'),
  'farm-produce--simsim': () => require('../../../assets/catalogue-thumbnails/farm-produce--simsim.jpg'),
  'farm-produce--sorghum': () => require('../../../assets/catalogue-thumbnails/farm-produce--sorghum.jpg'),
  'farm-produce--soybeans': () => require('../../../assets/catalogue-thumbnails/farm-produce--soybeans.jpg'),
  'farm-produce--sunflower': () => require('../../../assets/catalogue-thumbnails/farm-produce--sunflower.jpg'),
  'farm-produce--sweet-potatoes': () =>
    require('../../../assets/catalogue-thumbnails/farm-produce--sweet-potatoes.jpg'),
  'farm-produce--tomatoes': () => require('../../../assets/catalogue-thumbnails/farm-produce--tomatoes.jpg'),
  'farm-produce--turkeys': () => require('../../../assets/catalogue-thumbnails/farm-produce--turkeys.jpg'),
  'farm-tools--hoes-pangas-and-slashers': () =>
    require('../../../assets/catalogue-thumbnails/farm-tools--hoes-pangas-and-slashers.jpg'),
  'farm-tools--wheelbarrows-and-carts': () =>
    require('../../../assets/catalogue-thumbnails/farm-tools--wheelbarrows-and-carts.jpg'),
  'fashion-clothing': () => require('../../../assets/catalogue-thumbnails/fashion-clothing.jpg'),
  'fashion-clothing--childrens-clothing': () =>
    require('../../../assets/catalogue-thumbnails/fashion-clothing--childrens-clothing.jpg'),
  'fashion-clothing--fabrics-and-tailoring-supplies': () =>
    require('../../../assets/catalogue-thumbnails/fashion-clothing--fabrics-and-tailoring-supplies.jpg'),
  'fashion-clothing--hats-scarves-and-gloves': () =>
    require('../../../assets/catalogue-thumbnails/fashion-clothing--hats-scarves-and-gloves.jpg'),
  'fashion-clothing--mens-clothing': () =>
    require('../../../assets/catalogue-thumbnails/fashion-clothing--mens-clothing.jpg'),
  'fashion-clothing--school-uniforms': () =>
    require('../../../assets/catalogue-thumbnails/fashion-clothing--school-uniforms.jpg'),
  'fashion-clothing--second-hand-clothes': () =>
    require('../../../assets/catalogue-thumbnails/fashion-clothing--second-hand-clothes.jpg'),
  'fashion-clothing--sportswear': () =>
    require('../../../assets/catalogue-thumbnails/fashion-clothing--sportswear.jpg'),
  'fashion-clothing--swimwear': () => require('../../../assets/catalogue-thumbnails/fashion-clothing--swimwear.jpg'),
  'fashion-clothing--traditional-wear': () =>
    require('../../../assets/catalogue-thumbnails/fashion-clothing--traditional-wear.jpg'),
  'fashion-clothing--underwear-sleepwear': () =>
    require('../../../assets/catalogue-thumbnails/fashion-clothing--underwear-sleepwear.jpg'),
  'fashion-clothing--wedding-dresses-and-bridal-wear': () =>
    require('../../../assets/catalogue-thumbnails/fashion-clothing--wedding-dresses-and-bridal-wear.jpg'),
  'fashion-clothing--womens-clothing': () =>
    require('../../../assets/catalogue-thumbnails/fashion-clothing--womens-clothing.jpg'),
  'fashion-clothing--workwear-and-uniforms': () =>
    require('../../../assets/catalogue-thumbnails/fashion-clothing--workwear-and-uniforms.jpg'),
  'feminine-care--intimate-care': () =>
    require('../../../assets/catalogue-thumbnails/feminine-care--intimate-care.jpg'),
  'feminine-care--sanitary-pads': () =>
    require('../../../assets/catalogue-thumbnails/feminine-care--sanitary-pads.jpg'),
  'feminine-care--tampons-and-menstrual-cups': () =>
    require('../../../assets/catalogue-thumbnails/feminine-care--tampons-and-menstrual-cups.jpg'),
  'fertilizers--chemical-fertilizers': () =>
    require('../../../assets/catalogue-thumbnails/fertilizers--chemical-fertilizers.jpg'),
  'fertilizers--foliar-feeds': () => require('../../../assets/catalogue-thumbnails/fertilizers--foliar-feeds.jpg'),
  'fertilizers--organic-fertilizers-and-manure': () =>
    require('../../../assets/catalogue-thumbnails/fertilizers--organic-fertilizers-and-manure.jpg'),
  'fire-safety--fire-extinguishers': () =>
    require('../../../assets/catalogue-thumbnails/fire-safety--fire-extinguishers.jpg'),
  'fire-safety--smoke-alarms': () => require('../../../assets/catalogue-thumbnails/fire-safety--smoke-alarms.jpg'),
  'fishing--fishing-nets': () => require('../../../assets/catalogue-thumbnails/fishing--fishing-nets.jpg'),
  'fishing--fishing-rods-and-lines': () =>
    require('../../../assets/catalogue-thumbnails/fishing--fishing-rods-and-lines.jpg'),
  'flowers--artificial-flowers': () => require('../../../assets/catalogue-thumbnails/flowers--artificial-flowers.jpg'),
  'flowers--fresh-flowers': () => require('../../../assets/catalogue-thumbnails/flowers--fresh-flowers.jpg'),
  'flowers--wreaths': () => require('../../../assets/catalogue-thumbnails/flowers--wreaths.jpg'),
  // A parent's picture does not stand in for its children. The lookup takes the whole slug and
  // never shortens it, so 'food--bakery' needs the entry of its own below, and a 'food--' slug
  // that is not listed gives undefined rather than this picture.
  food: () => require('../../../assets/catalogue-thumbnails/food.jpg'),
  'food--alcoholic-drinks': () => require('../../../assets/catalogue-thumbnails/food--alcoholic-drinks.jpg'),
  'food--baby-food': () => require('../../../assets/catalogue-thumbnails/food--baby-food.jpg'),
  'food--bakery': () => require('../../../assets/catalogue-thumbnails/food--bakery.jpg'),
  'food--beverages': () => require('../../../assets/catalogue-thumbnails/food--beverages.jpg'),
  'food--breakfast-foods': () => require('../../../assets/catalogue-thumbnails/food--breakfast-foods.jpg'),
  'food--canned-and-packaged-food': () =>
    require('../../../assets/catalogue-thumbnails/food--canned-and-packaged-food.jpg'),
  'food--cooking-oil-and-fats': () => require('../../../assets/catalogue-thumbnails/food--cooking-oil-and-fats.jpg'),
  'food--dairy-eggs': () => require('../../../assets/catalogue-thumbnails/food--dairy-eggs.jpg'),
  'food--fresh-produce-fruits-vegetables': () =>
    require('../../../assets/catalogue-thumbnails/food--fresh-produce-fruits-vegetables.jpg'),
  'food--frozen-food': () => require('../../../assets/catalogue-thumbnails/food--frozen-food.jpg'),
  'food--grains-flour-cereals': () => require('../../../assets/catalogue-thumbnails/food--grains-flour-cereals.jpg'),
  'food--meat-poultry-fish': () => require('../../../assets/catalogue-thumbnails/food--meat-poultry-fish.jpg'),
  'food--salt-and-seasoning': () => require('../../../assets/catalogue-thumbnails/food--salt-and-seasoning.jpg'),
  'food--snacks-and-sweets': () => require('../../../assets/catalogue-thumbnails/food--snacks-and-sweets.jpg'),
  'food--spices-and-sauces': () => require('../../../assets/catalogue-thumbnails/food--spices-and-sauces.jpg'),
  'food--sugar-tea-and-coffee': () => require('../../../assets/catalogue-thumbnails/food--sugar-tea-and-coffee.jpg'),
  'food--water': () => require('../../../assets/catalogue-thumbnails/food--water.jpg'),
  'food-storage-and-flasks--hot-pots': () =>
    require('../../../assets/catalogue-thumbnails/food-storage-and-flasks--hot-pots.jpg'),
  'food-storage-and-flasks--lunch-boxes': () =>
    require('../../../assets/catalogue-thumbnails/food-storage-and-flasks--lunch-boxes.jpg'),
  'food-storage-and-flasks--storage-containers': () =>
    require('../../../assets/catalogue-thumbnails/food-storage-and-flasks--storage-containers.jpg'),
  'food-storage-and-flasks--water-bottles': () =>
    require('../../../assets/catalogue-thumbnails/food-storage-and-flasks--water-bottles.jpg'),
  'football--footballs': () => require('../../../assets/catalogue-thumbnails/football--footballs.jpg'),
  'football--goalkeeper-gloves-and-guards': () =>
    require('../../../assets/catalogue-thumbnails/football--goalkeeper-gloves-and-guards.jpg'),
  'football--goals-and-nets': () => require('../../../assets/catalogue-thumbnails/football--goals-and-nets.jpg'),
  'fresh-produce-fruits-vegetables--fruits': () =>
    require('../../../assets/catalogue-thumbnails/fresh-produce-fruits-vegetables--fruits.jpg'),
  'fresh-produce-fruits-vegetables--matooke-and-plantain': () =>
    require('../../../assets/catalogue-thumbnails/fresh-produce-fruits-vegetables--matooke-and-plantain.jpg'),
  'fresh-produce-fruits-vegetables--tubers-cassava-potatoes': () =>
    require('../../../assets/catalogue-thumbnails/fresh-produce-fruits-vegetables--tubers-cassava-potatoes.jpg'),
  'fresh-produce-fruits-vegetables--vegetables': () =>
    require('../../../assets/catalogue-thumbnails/fresh-produce-fruits-vegetables--vegetables.jpg'),
  'frozen-food--frozen-chips': () => require('../../../assets/catalogue-thumbnails/frozen-food--frozen-chips.jpg'),
  'frozen-food--frozen-meat-and-fish': () =>
    require('../../../assets/catalogue-thumbnails/frozen-food--frozen-meat-and-fish.jpg'),
  'frozen-food--frozen-vegetables': () =>
    require('../../../assets/catalogue-thumbnails/frozen-food--frozen-vegetables.jpg'),
  // The part before '--' keeps apart a child that sits under two parents:
  // 'furniture--office-furniture' and 'computers-office-equipment--office-furniture' are separate
  // entries with separate files. One level further down that distinction is gone, since keys such
  // as 'office-furniture--office-desks' name only the nearest parent and so serve both branches.
  furniture: () => require('../../../assets/catalogue-thumbnails/furniture.jpg'),
  'furniture--beds': () => require('../../../assets/catalogue-thumbnails/furniture--beds.jpg'),
  'furniture--bookshelves': () => require('../../../assets/catalogue-thumbnails/furniture--bookshelves.jpg'),
  'furniture--childrens-furniture': () =>
    require('../../../assets/catalogue-thumbnails/furniture--childrens-furniture.jpg'),
  'furniture--dining-tables-and-chairs': () =>
    require('../../../assets/catalogue-thumbnails/furniture--dining-tables-and-chairs.jpg'),
  'furniture--mattresses': () => require('../../../assets/catalogue-thumbnails/furniture--mattresses.jpg'),
  'furniture--office-furniture': () => require('../../../assets/catalogue-thumbnails/furniture--office-furniture.jpg'),
  'furniture--outdoor-furniture': () =>
    require('../../../assets/catalogue-thumbnails/furniture--outdoor-furniture.jpg'),
  'furniture--plastic-chairs-and-tables': () =>
    require('../../../assets/catalogue-thumbnails/furniture--plastic-chairs-and-tables.jpg'),
  'furniture--sofas': () => require('../../../assets/catalogue-thumbnails/furniture--sofas.jpg'),
  'furniture--tv-stands-and-shelves': () =>
    require('../../../assets/catalogue-thumbnails/furniture--tv-stands-and-shelves.jpg'),
  'furniture--wardrobes-and-cabinets': () =>
    require('../../../assets/catalogue-thumbnails/furniture--wardrobes-and-cabinets.jpg'),
  'garden-and-outdoor': () => require('../../../assets/catalogue-thumbnails/garden-and-outdoor.jpg'),
  'garden-and-outdoor--garden-decor': () =>
    require('../../../assets/catalogue-thumbnails/garden-and-outdoor--garden-decor.jpg'),
  'garden-and-outdoor--gardening-tools': () =>
    require('../../../assets/catalogue-thumbnails/garden-and-outdoor--gardening-tools.jpg'),
  'garden-and-outdoor--grills-and-barbecue': () =>
    require('../../../assets/catalogue-thumbnails/garden-and-outdoor--grills-and-barbecue.jpg'),
  'garden-and-outdoor--hoses-and-watering': () =>
    require('../../../assets/catalogue-thumbnails/garden-and-outdoor--hoses-and-watering.jpg'),
  'garden-and-outdoor--lawn-mowers': () =>
    require('../../../assets/catalogue-thumbnails/garden-and-outdoor--lawn-mowers.jpg'),
  'garden-and-outdoor--plants-and-pots': () =>
    require('../../../assets/catalogue-thumbnails/garden-and-outdoor--plants-and-pots.jpg'),
  'garden-and-outdoor--tents-and-shade': () =>
    require('../../../assets/catalogue-thumbnails/garden-and-outdoor--tents-and-shade.jpg'),
  'gas-cylinders-and-burners--gas-cylinders': () =>
    require('../../../assets/catalogue-thumbnails/gas-cylinders-and-burners--gas-cylinders.jpg'),
  'gas-cylinders-and-burners--gas-refills': () =>
    require('../../../assets/catalogue-thumbnails/gas-cylinders-and-burners--gas-refills.jpg'),
  'gas-cylinders-and-burners--regulators-and-pipes': () =>
    require('../../../assets/catalogue-thumbnails/gas-cylinders-and-burners--regulators-and-pipes.jpg'),
  'generators--diesel-generators': () =>
    require('../../../assets/catalogue-thumbnails/generators--diesel-generators.jpg'),
  'generators--petrol-generators': () =>
    require('../../../assets/catalogue-thumbnails/generators--petrol-generators.jpg'),
  'gifts-events': () => require('../../../assets/catalogue-thumbnails/gifts-events.jpg'),
  'gifts-events--balloons-and-decorations': () =>
    require('../../../assets/catalogue-thumbnails/gifts-events--balloons-and-decorations.jpg'),
  'gifts-events--cakes-and-toppers': () =>
    require('../../../assets/catalogue-thumbnails/gifts-events--cakes-and-toppers.jpg'),
  'gifts-events--crafts-and-souvenirs': () =>
    require('../../../assets/catalogue-thumbnails/gifts-events--crafts-and-souvenirs.jpg'),
  'gifts-events--flowers': () => require('../../../assets/catalogue-thumbnails/gifts-events--flowers.jpg'),
  'gifts-events--gift-sets': () => require('../../../assets/catalogue-thumbnails/gifts-events--gift-sets.jpg'),
  'gifts-events--greeting-cards': () =>
    require('../../../assets/catalogue-thumbnails/gifts-events--greeting-cards.jpg'),
  'gifts-events--tents-and-chairs-for-hire': () =>
    require('../../../assets/catalogue-thumbnails/gifts-events--tents-and-chairs-for-hire.jpg'),
  'gifts-events--wedding-supplies': () =>
    require('../../../assets/catalogue-thumbnails/gifts-events--wedding-supplies.jpg'),
  'grains-flour-cereals--beans-and-peas': () =>
    require('../../../assets/catalogue-thumbnails/grains-flour-cereals--beans-and-peas.jpg'),
  'grains-flour-cereals--breakfast-cereals': () =>
    require('../../../assets/catalogue-thumbnails/grains-flour-cereals--breakfast-cereals.jpg'),
  'grains-flour-cereals--cassava-flour': () =>
    require('../../../assets/catalogue-thumbnails/grains-flour-cereals--cassava-flour.jpg'),
  'grains-flour-cereals--groundnuts-and-simsim': () =>
    require('../../../assets/catalogue-thumbnails/grains-flour-cereals--groundnuts-and-simsim.jpg'),
  'grains-flour-cereals--maize': () => require('../../../assets/catalogue-thumbnails/grains-flour-cereals--maize.jpg'),
  'grains-flour-cereals--maize-flour': () =>
    require('../../../assets/catalogue-thumbnails/grains-flour-cereals--maize-flour.jpg'),
  'grains-flour-cereals--millet-and-sorghum': () =>
    require('../../../assets/catalogue-thumbnails/grains-flour-cereals--millet-and-sorghum.jpg'),
  'grains-flour-cereals--pasta-and-noodles': () =>
    require('../../../assets/catalogue-thumbnails/grains-flour-cereals--pasta-and-noodles.jpg'),
  'grains-flour-cereals--rice': () => require('../../../assets/catalogue-thumbnails/grains-flour-cereals--rice.jpg'),
  'grains-flour-cereals--wheat-flour': () =>
    require('../../../assets/catalogue-thumbnails/grains-flour-cereals--wheat-flour.jpg'),
  'guitars--acoustic-guitars': () => require('../../../assets/catalogue-thumbnails/guitars--acoustic-guitars.jpg'),
  'guitars--electric-guitars': () => require('../../../assets/catalogue-thumbnails/guitars--electric-guitars.jpg'),
  'guitars--guitar-strings-and-parts': () =>
    require('../../../assets/catalogue-thumbnails/guitars--guitar-strings-and-parts.jpg'),
  'gym-and-weights--dumbbells-and-weights': () =>
    require('../../../assets/catalogue-thumbnails/gym-and-weights--dumbbells-and-weights.jpg'),
  'gym-and-weights--treadmills-and-exercise-bikes': () =>
    require('../../../assets/catalogue-thumbnails/gym-and-weights--treadmills-and-exercise-bikes.jpg'),
  'gym-and-weights--yoga-and-skipping': () =>
    require('../../../assets/catalogue-thumbnails/gym-and-weights--yoga-and-skipping.jpg'),
  'hair-care--combs-and-brushes': () =>
    require('../../../assets/catalogue-thumbnails/hair-care--combs-and-brushes.jpg'),
  'hair-care--hair-dryers-and-clippers': () =>
    require('../../../assets/catalogue-thumbnails/hair-care--hair-dryers-and-clippers.jpg'),
  'hair-care--hair-oils-and-treatments': () =>
    require('../../../assets/catalogue-thumbnails/hair-care--hair-oils-and-treatments.jpg'),
  'hair-care--relaxers-and-dyes': () =>
    require('../../../assets/catalogue-thumbnails/hair-care--relaxers-and-dyes.jpg'),
  'hair-care--shampoos-and-conditioners': () =>
    require('../../../assets/catalogue-thumbnails/hair-care--shampoos-and-conditioners.jpg'),
  'handbags--clutch-bags': () => require('../../../assets/catalogue-thumbnails/handbags--clutch-bags.jpg'),
  'handbags--laptop-handbags': () => require('../../../assets/catalogue-thumbnails/handbags--laptop-handbags.jpg'),
  'handbags--shoulder-bags': () => require('../../../assets/catalogue-thumbnails/handbags--shoulder-bags.jpg'),
  'hardware-building-materials': () => require('../../../assets/catalogue-thumbnails/hardware-building-materials.jpg'),
  'hardware-building-materials--adhesives-and-sealants': () =>
    require('../../../assets/catalogue-thumbnails/hardware-building-materials--adhesives-and-sealants.jpg'),
  'hardware-building-materials--cement-sand': () =>
    require('../../../assets/catalogue-thumbnails/hardware-building-materials--cement-sand.jpg'),
  'hardware-building-materials--doors-windows-locks': () =>
    require('../../../assets/catalogue-thumbnails/hardware-building-materials--doors-windows-locks.jpg'),
  'hardware-building-materials--iron-sheets-roofing': () =>
    require('../../../assets/catalogue-thumbnails/hardware-building-materials--iron-sheets-roofing.jpg'),
  'hardware-building-materials--nails-screws-fasteners': () =>
    require('../../../assets/catalogue-thumbnails/hardware-building-materials--nails-screws-fasteners.jpg'),
  'hardware-building-materials--paint-finishes': () =>
    require('../../../assets/catalogue-thumbnails/hardware-building-materials--paint-finishes.jpg'),
  'hardware-building-materials--plumbing': () =>
    require('../../../assets/catalogue-thumbnails/hardware-building-materials--plumbing.jpg'),
  'hardware-building-materials--steel-and-iron-bars': () =>
    require('../../../assets/catalogue-thumbnails/hardware-building-materials--steel-and-iron-bars.jpg'),
  'hardware-building-materials--tiles': () =>
    require('../../../assets/catalogue-thumbnails/hardware-building-materials--tiles.jpg'),
  'hardware-building-materials--timber-boards': () =>
    require('../../../assets/catalogue-thumbnails/hardware-building-materials--timber-boards.jpg'),
  'hardware-building-materials--tools-equipment': () =>
    require('../../../assets/catalogue-thumbnails/hardware-building-materials--tools-equipment.jpg'),
  'harvest-and-storage--storage-bags-and-silos': () =>
    require('../../../assets/catalogue-thumbnails/harvest-and-storage--storage-bags-and-silos.jpg'),
  'harvest-and-storage--tarpaulins': () =>
    require('../../../assets/catalogue-thumbnails/harvest-and-storage--tarpaulins.jpg'),
  'hats-scarves-and-gloves--caps-and-hats': () =>
    require('../../../assets/catalogue-thumbnails/hats-scarves-and-gloves--caps-and-hats.jpg'),
  'hats-scarves-and-gloves--scarves-and-shawls': () =>
    require('../../../assets/catalogue-thumbnails/hats-scarves-and-gloves--scarves-and-shawls.jpg'),
  'home-appliances': () => require('../../../assets/catalogue-thumbnails/home-appliances.jpg'),
  'home-appliances--appliance-parts': () =>
    require('../../../assets/catalogue-thumbnails/home-appliances--appliance-parts.jpg'),
  'home-appliances--blenders-and-juicers': () =>
    require('../../../assets/catalogue-thumbnails/home-appliances--blenders-and-juicers.jpg'),
  'home-appliances--cookers-and-ovens': () =>
    require('../../../assets/catalogue-thumbnails/home-appliances--cookers-and-ovens.jpg'),
  'home-appliances--dishwashers': () =>
    require('../../../assets/catalogue-thumbnails/home-appliances--dishwashers.jpg'),
  'home-appliances--fans': () => require('../../../assets/catalogue-thumbnails/home-appliances--fans.jpg'),
  'home-appliances--gas-cylinders-and-burners': () =>
    require('../../../assets/catalogue-thumbnails/home-appliances--gas-cylinders-and-burners.jpg'),
  'home-appliances--irons': () => require('../../../assets/catalogue-thumbnails/home-appliances--irons.jpg'),
  'home-appliances--kettles-and-flasks': () =>
    require('../../../assets/catalogue-thumbnails/home-appliances--kettles-and-flasks.jpg'),
  'home-appliances--microwaves': () => require('../../../assets/catalogue-thumbnails/home-appliances--microwaves.jpg'),
  'home-appliances--refrigerators-and-freezers': () =>
    require('../../../assets/catalogue-thumbnails/home-appliances--refrigerators-and-freezers.jpg'),
  'home-appliances--rice-cookers-and-air-fryers': () =>
    require('../../../assets/catalogue-thumbnails/home-appliances--rice-cookers-and-air-fryers.jpg'),
  'home-appliances--sewing-machines': () =>
    require('../../../assets/catalogue-thumbnails/home-appliances--sewing-machines.jpg'),
  'home-appliances--toasters-and-sandwich-makers': () =>
    require('../../../assets/catalogue-thumbnails/home-appliances--toasters-and-sandwich-makers.jpg'),
  'home-appliances--vacuum-cleaners': () =>
    require('../../../assets/catalogue-thumbnails/home-appliances--vacuum-cleaners.jpg'),
  'home-appliances--washing-machines': () =>
    require('../../../assets/catalogue-thumbnails/home-appliances--washing-machines.jpg'),
  'home-appliances--water-dispensers-and-purifiers': () =>
    require('../../../assets/catalogue-thumbnails/home-appliances--water-dispensers-and-purifiers.jpg'),
  'home-decor--cushions-and-throws': () =>
    require('../../../assets/catalogue-thumbnails/home-decor--cushions-and-throws.jpg'),
  'home-decor--vases-and-artificial-flowers': () =>
    require('../../../assets/catalogue-thumbnails/home-decor--vases-and-artificial-flowers.jpg'),
  'home-decor--wall-art-and-frames': () =>
    require('../../../assets/catalogue-thumbnails/home-decor--wall-art-and-frames.jpg'),
  'home-decor--wallpaper-and-stickers': () =>
    require('../../../assets/catalogue-thumbnails/home-decor--wallpaper-and-stickers.jpg'),
  'home-kitchen': () => require('../../../assets/catalogue-thumbnails/home-kitchen.jpg'),
  'home-kitchen--basins-and-buckets': () =>
    require('../../../assets/catalogue-thumbnails/home-kitchen--basins-and-buckets.jpg'),
  'home-kitchen--bathroom-accessories': () =>
    require('../../../assets/catalogue-thumbnails/home-kitchen--bathroom-accessories.jpg'),
  'home-kitchen--bedding': () => require('../../../assets/catalogue-thumbnails/home-kitchen--bedding.jpg'),
  'home-kitchen--candles-and-lamps': () =>
    require('../../../assets/catalogue-thumbnails/home-kitchen--candles-and-lamps.jpg'),
  'home-kitchen--carpets-and-mats': () =>
    require('../../../assets/catalogue-thumbnails/home-kitchen--carpets-and-mats.jpg'),
  'home-kitchen--cleaning-supplies': () =>
    require('../../../assets/catalogue-thumbnails/home-kitchen--cleaning-supplies.jpg'),
  'home-kitchen--clocks': () => require('../../../assets/catalogue-thumbnails/home-kitchen--clocks.jpg'),
  'home-kitchen--cookware': () => require('../../../assets/catalogue-thumbnails/home-kitchen--cookware.jpg'),
  'home-kitchen--curtains-and-blinds': () =>
    require('../../../assets/catalogue-thumbnails/home-kitchen--curtains-and-blinds.jpg'),
  'home-kitchen--food-storage-and-flasks': () =>
    require('../../../assets/catalogue-thumbnails/home-kitchen--food-storage-and-flasks.jpg'),
  'home-kitchen--home-decor': () => require('../../../assets/catalogue-thumbnails/home-kitchen--home-decor.jpg'),
  'home-kitchen--kitchen-tools': () => require('../../../assets/catalogue-thumbnails/home-kitchen--kitchen-tools.jpg'),
  'home-kitchen--laundry-supplies': () =>
    require('../../../assets/catalogue-thumbnails/home-kitchen--laundry-supplies.jpg'),
  'home-kitchen--mirrors': () => require('../../../assets/catalogue-thumbnails/home-kitchen--mirrors.jpg'),
  'home-kitchen--mosquito-nets-and-pest-control': () =>
    require('../../../assets/catalogue-thumbnails/home-kitchen--mosquito-nets-and-pest-control.jpg'),
  'home-kitchen--party-and-disposables': () =>
    require('../../../assets/catalogue-thumbnails/home-kitchen--party-and-disposables.jpg'),
  'home-kitchen--plates-cups-and-cutlery': () =>
    require('../../../assets/catalogue-thumbnails/home-kitchen--plates-cups-and-cutlery.jpg'),
  'home-test-kits--blood-sugar-and-cholesterol-tests': () =>
    require('../../../assets/catalogue-thumbnails/home-test-kits--blood-sugar-and-cholesterol-tests.jpg'),
  'home-test-kits--hiv-self-tests': () =>
    require('../../../assets/catalogue-thumbnails/home-test-kits--hiv-self-tests.jpg'),
  'home-test-kits--malaria-rapid-tests': () =>
    require('../../../assets/catalogue-thumbnails/home-test-kits--malaria-rapid-tests.jpg'),
  'home-test-kits--other-rapid-tests': () =>
    require('../../../assets/catalogue-thumbnails/home-test-kits--other-rapid-tests.jpg'),
  'houses-and-apartments-for-sale--apartments-for-sale': () =>
    require('../../../assets/catalogue-thumbnails/houses-and-apartments-for-sale--apartments-for-sale.jpg'),
  'houses-and-apartments-for-sale--houses-for-sale': () =>
    require('../../../assets/catalogue-thumbnails/houses-and-apartments-for-sale--houses-for-sale.jpg'),
  'indoor-games--board-games': () => require('../../../assets/catalogue-thumbnails/indoor-games--board-games.jpg'),
  'indoor-games--darts': () => require('../../../assets/catalogue-thumbnails/indoor-games--darts.jpg'),
  'indoor-games--playing-cards': () => require('../../../assets/catalogue-thumbnails/indoor-games--playing-cards.jpg'),
  'indoor-games--pool-tables': () => require('../../../assets/catalogue-thumbnails/indoor-games--pool-tables.jpg'),
  'indoor-games--table-tennis': () => require('../../../assets/catalogue-thumbnails/indoor-games--table-tennis.jpg'),
  'industrial-and-safety-supplies': () =>
    require('../../../assets/catalogue-thumbnails/industrial-and-safety-supplies.jpg'),
  'industrial-and-safety-supplies--cleaning-machines': () =>
    require('../../../assets/catalogue-thumbnails/industrial-and-safety-supplies--cleaning-machines.jpg'),
  'industrial-and-safety-supplies--fire-safety': () =>
    require('../../../assets/catalogue-thumbnails/industrial-and-safety-supplies--fire-safety.jpg'),
  'industrial-and-safety-supplies--industrial-tools-and-machinery': () =>
    require('../../../assets/catalogue-thumbnails/industrial-and-safety-supplies--industrial-tools-and-machinery.jpg'),
  'industrial-and-safety-supplies--lifting-and-material-handling': () =>
    require('../../../assets/catalogue-thumbnails/industrial-and-safety-supplies--lifting-and-material-handling.jpg'),
  'industrial-and-safety-supplies--packaging-supplies': () =>
    require('../../../assets/catalogue-thumbnails/industrial-and-safety-supplies--packaging-supplies.jpg'),
  'industrial-and-safety-supplies--safety-and-ppe': () =>
    require('../../../assets/catalogue-thumbnails/industrial-and-safety-supplies--safety-and-ppe.jpg'),
  'industrial-and-safety-supplies--security-equipment': () =>
    require('../../../assets/catalogue-thumbnails/industrial-and-safety-supplies--security-equipment.jpg'),
  'industrial-and-safety-supplies--weighing-scales': () =>
    require('../../../assets/catalogue-thumbnails/industrial-and-safety-supplies--weighing-scales.jpg'),
  'industrial-tools-and-machinery--compressors-and-pumps': () =>
    require('../../../assets/catalogue-thumbnails/industrial-tools-and-machinery--compressors-and-pumps.jpg'),
  'industrial-tools-and-machinery--welding-equipment': () =>
    require('../../../assets/catalogue-thumbnails/industrial-tools-and-machinery--welding-equipment.jpg'),
  'iron-sheets-roofing--gutters-and-accessories': () =>
    require('../../../assets/catalogue-thumbnails/iron-sheets-roofing--gutters-and-accessories.jpg'),
  'iron-sheets-roofing--iron-sheets': () =>
    require('../../../assets/catalogue-thumbnails/iron-sheets-roofing--iron-sheets.jpg'),
  'iron-sheets-roofing--tiles-roofing': () =>
    require('../../../assets/catalogue-thumbnails/iron-sheets-roofing--tiles-roofing.jpg'),
  'irons--charcoal-irons': () => require('../../../assets/catalogue-thumbnails/irons--charcoal-irons.jpg'),
  'irons--dry-irons': () => require('../../../assets/catalogue-thumbnails/irons--dry-irons.jpg'),
  'irons--steam-irons': () => require('../../../assets/catalogue-thumbnails/irons--steam-irons.jpg'),
  'irrigation-sprayers--irrigation-kits-and-pumps': () =>
    require('../../../assets/catalogue-thumbnails/irrigation-sprayers--irrigation-kits-and-pumps.jpg'),
  'irrigation-sprayers--knapsack-sprayers': () =>
    require('../../../assets/catalogue-thumbnails/irrigation-sprayers--knapsack-sprayers.jpg'),
  'jewellery--earrings-and-bracelets': () =>
    require('../../../assets/catalogue-thumbnails/jewellery--earrings-and-bracelets.jpg'),
  'jewellery--necklaces': () => require('../../../assets/catalogue-thumbnails/jewellery--necklaces.jpg'),
  'jewellery--rings': () => require('../../../assets/catalogue-thumbnails/jewellery--rings.jpg'),
  'jewellery--wedding-rings': () => require('../../../assets/catalogue-thumbnails/jewellery--wedding-rings.jpg'),
  'kettles-and-flasks--electric-kettles': () =>
    require('../../../assets/catalogue-thumbnails/kettles-and-flasks--electric-kettles.jpg'),
  'kettles-and-flasks--percolators-and-coffee-makers': () =>
    require('../../../assets/catalogue-thumbnails/kettles-and-flasks--percolators-and-coffee-makers.jpg'),
  'kettles-and-flasks--vacuum-flasks': () =>
    require('../../../assets/catalogue-thumbnails/kettles-and-flasks--vacuum-flasks.jpg'),
  'kitchen-tools--graters-and-peelers': () =>
    require('../../../assets/catalogue-thumbnails/kitchen-tools--graters-and-peelers.jpg'),
  'kitchen-tools--kitchen-scales': () =>
    require('../../../assets/catalogue-thumbnails/kitchen-tools--kitchen-scales.jpg'),
  'kitchen-tools--knives-and-chopping-boards': () =>
    require('../../../assets/catalogue-thumbnails/kitchen-tools--knives-and-chopping-boards.jpg'),
  'kitchen-tools--mingling-sticks-and-ladles': () =>
    require('../../../assets/catalogue-thumbnails/kitchen-tools--mingling-sticks-and-ladles.jpg'),
  'land-and-plots--agricultural-land': () =>
    require('../../../assets/catalogue-thumbnails/land-and-plots--agricultural-land.jpg'),
  'land-and-plots--commercial-land': () =>
    require('../../../assets/catalogue-thumbnails/land-and-plots--commercial-land.jpg'),
  'land-and-plots--residential-plots': () =>
    require('../../../assets/catalogue-thumbnails/land-and-plots--residential-plots.jpg'),
  'laptops--business-laptops': () => require('../../../assets/catalogue-thumbnails/laptops--business-laptops.jpg'),
  'laptops--gaming-laptops': () => require('../../../assets/catalogue-thumbnails/laptops--gaming-laptops.jpg'),
  'laptops--laptop-bags-and-chargers': () =>
    require('../../../assets/catalogue-thumbnails/laptops--laptop-bags-and-chargers.jpg'),
  'laptops--refurbished-laptops': () =>
    require('../../../assets/catalogue-thumbnails/laptops--refurbished-laptops.jpg'),
  'laptops--student-laptops': () => require('../../../assets/catalogue-thumbnails/laptops--student-laptops.jpg'),
  'laundry-supplies--clothes-lines-and-pegs': () =>
    require('../../../assets/catalogue-thumbnails/laundry-supplies--clothes-lines-and-pegs.jpg'),
  'laundry-supplies--ironing-boards': () =>
    require('../../../assets/catalogue-thumbnails/laundry-supplies--ironing-boards.jpg'),
  'laundry-supplies--laundry-baskets': () =>
    require('../../../assets/catalogue-thumbnails/laundry-supplies--laundry-baskets.jpg'),
  'laundry-supplies--washing-powder': () =>
    require('../../../assets/catalogue-thumbnails/laundry-supplies--washing-powder.jpg'),
  'lifting-and-material-handling--hoists-and-jacks': () =>
    require('../../../assets/catalogue-thumbnails/lifting-and-material-handling--hoists-and-jacks.jpg'),
  'lifting-and-material-handling--trolleys-and-pallets': () =>
    require('../../../assets/catalogue-thumbnails/lifting-and-material-handling--trolleys-and-pallets.jpg'),
  'make-up--eyes': () => require('../../../assets/catalogue-thumbnails/make-up--eyes.jpg'),
  'make-up--face': () => require('../../../assets/catalogue-thumbnails/make-up--face.jpg'),
  'make-up--lips': () => require('../../../assets/catalogue-thumbnails/make-up--lips.jpg'),
  'make-up--make-up-brushes-and-bags': () =>
    require('../../../assets/catalogue-thumbnails/make-up--make-up-brushes-and-bags.jpg'),
  'mattresses--foam-mattresses': () => require('../../../assets/catalogue-thumbnails/mattresses--foam-mattresses.jpg'),
  'mattresses--mattress-covers': () => require('../../../assets/catalogue-thumbnails/mattresses--mattress-covers.jpg'),
  'mattresses--spring-mattresses': () =>
    require('../../../assets/catalogue-thumbnails/mattresses--spring-mattresses.jpg'),
  'meat-poultry-fish--beef-and-goat': () =>
    require('../../../assets/catalogue-thumbnails/meat-poultry-fish--beef-and-goat.jpg'),
  'meat-poultry-fish--chicken': () => require('../../../assets/catalogue-thumbnails/meat-poultry-fish--chicken.jpg'),
  'meat-poultry-fish--dried-and-smoked-fish': () =>
    require('../../../assets/catalogue-thumbnails/meat-poultry-fish--dried-and-smoked-fish.jpg'),
  'meat-poultry-fish--fresh-fish': () =>
    require('../../../assets/catalogue-thumbnails/meat-poultry-fish--fresh-fish.jpg'),
  'meat-poultry-fish--liver-and-offal': () =>
    require('../../../assets/catalogue-thumbnails/meat-poultry-fish--liver-and-offal.jpg'),
  'meat-poultry-fish--pork': () => require('../../../assets/catalogue-thumbnails/meat-poultry-fish--pork.jpg'),
  'meat-poultry-fish--sausages-and-cold-meats': () =>
    require('../../../assets/catalogue-thumbnails/meat-poultry-fish--sausages-and-cold-meats.jpg'),
  'medical-devices-bp-machines-thermometers--bp-machines': () =>
    require('../../../assets/catalogue-thumbnails/medical-devices-bp-machines-thermometers--bp-machines.jpg'),
  'medical-devices-bp-machines-thermometers--glucometers-and-test-s': () =>
    require('../../../assets/catalogue-thumbnails/medical-devices-bp-machines-thermometers--glucometers-and-test-s.jpg'),
  'medical-devices-bp-machines-thermometers--nebulizers-and-oxygen': () =>
    require('../../../assets/catalogue-thumbnails/medical-devices-bp-machines-thermometers--nebulizers-and-oxygen.jpg'),
  'medical-devices-bp-machines-thermometers--thermometers': () =>
    require('../../../assets/catalogue-thumbnails/medical-devices-bp-machines-thermometers--thermometers.jpg'),
  'mens-clothing--hoodies-and-sweatshirts': () =>
    require('../../../assets/catalogue-thumbnails/mens-clothing--hoodies-and-sweatshirts.jpg'),
  'mens-clothing--jackets-and-coats': () =>
    require('../../../assets/catalogue-thumbnails/mens-clothing--jackets-and-coats.jpg'),
  'mens-clothing--jeans': () => require('../../../assets/catalogue-thumbnails/mens-clothing--jeans.jpg'),
  'mens-clothing--kanzus': () => require('../../../assets/catalogue-thumbnails/mens-clothing--kanzus.jpg'),
  'mens-clothing--shirts': () => require('../../../assets/catalogue-thumbnails/mens-clothing--shirts.jpg'),
  'mens-clothing--shorts': () => require('../../../assets/catalogue-thumbnails/mens-clothing--shorts.jpg'),
  'mens-clothing--suits': () => require('../../../assets/catalogue-thumbnails/mens-clothing--suits.jpg'),
  'mens-clothing--sweaters-and-knitwear': () =>
    require('../../../assets/catalogue-thumbnails/mens-clothing--sweaters-and-knitwear.jpg'),
  'mens-clothing--t-shirts-and-polos': () =>
    require('../../../assets/catalogue-thumbnails/mens-clothing--t-shirts-and-polos.jpg'),
  'mens-clothing--trousers-and-pants': () =>
    require('../../../assets/catalogue-thumbnails/mens-clothing--trousers-and-pants.jpg'),
  'mens-shoes--boots': () => require('../../../assets/catalogue-thumbnails/mens-shoes--boots.jpg'),
  'mens-shoes--formal-shoes': () => require('../../../assets/catalogue-thumbnails/mens-shoes--formal-shoes.jpg'),
  'mens-shoes--sandals': () => require('../../../assets/catalogue-thumbnails/mens-shoes--sandals.jpg'),
  'mens-shoes--sneakers': () => require('../../../assets/catalogue-thumbnails/mens-shoes--sneakers.jpg'),
  'mobile-phones-accessories': () => require('../../../assets/catalogue-thumbnails/mobile-phones-accessories.jpg'),
  'mobile-phones-accessories--chargers-and-cables': () =>
    require('../../../assets/catalogue-thumbnails/mobile-phones-accessories--chargers-and-cables.jpg'),
  'mobile-phones-accessories--earphones-and-headsets': () =>
    require('../../../assets/catalogue-thumbnails/mobile-phones-accessories--earphones-and-headsets.jpg'),
  'mobile-phones-accessories--feature-phones': () =>
    require('../../../assets/catalogue-thumbnails/mobile-phones-accessories--feature-phones.jpg'),
  'mobile-phones-accessories--landline-phones': () =>
    require('../../../assets/catalogue-thumbnails/mobile-phones-accessories--landline-phones.jpg'),
  'mobile-phones-accessories--memory-cards': () =>
    require('../../../assets/catalogue-thumbnails/mobile-phones-accessories--memory-cards.jpg'),
  'mobile-phones-accessories--phone-cases-and-screen-protectors': () =>
    require('../../../assets/catalogue-thumbnails/mobile-phones-accessories--phone-cases-and-screen-protectors.jpg'),
  'mobile-phones-accessories--phone-holders-and-stands': () =>
    require('../../../assets/catalogue-thumbnails/mobile-phones-accessories--phone-holders-and-stands.jpg'),
  'mobile-phones-accessories--phone-parts-and-repair': () =>
    require('../../../assets/catalogue-thumbnails/mobile-phones-accessories--phone-parts-and-repair.jpg'),
  'mobile-phones-accessories--power-banks': () =>
    require('../../../assets/catalogue-thumbnails/mobile-phones-accessories--power-banks.jpg'),
  'mobile-phones-accessories--sim-cards-and-airtime': () =>
    require('../../../assets/catalogue-thumbnails/mobile-phones-accessories--sim-cards-and-airtime.jpg'),
  'mobile-phones-accessories--smartphones': () =>
    require('../../../assets/catalogue-thumbnails/mobile-phones-accessories--smartphones.jpg'),
  'mobile-phones-accessories--smartwatches-and-bands': () =>
    require('../../../assets/catalogue-thumbnails/mobile-phones-accessories--smartwatches-and-bands.jpg'),
  'mobile-phones-accessories--tablets': () =>
    require('../../../assets/catalogue-thumbnails/mobile-phones-accessories--tablets.jpg'),
  'mosquito-nets-and-pest-control--insect-sprays': () =>
    require('../../../assets/catalogue-thumbnails/mosquito-nets-and-pest-control--insect-sprays.jpg'),
  'mosquito-nets-and-pest-control--mosquito-nets': () =>
    require('../../../assets/catalogue-thumbnails/mosquito-nets-and-pest-control--mosquito-nets.jpg'),
  'mosquito-nets-and-pest-control--rat-traps-and-poisons': () =>
    require('../../../assets/catalogue-thumbnails/mosquito-nets-and-pest-control--rat-traps-and-poisons.jpg'),
  'mother-and-baby-health--baby-medicines-and-care': () =>
    require('../../../assets/catalogue-thumbnails/mother-and-baby-health--baby-medicines-and-care.jpg'),
  'mother-and-baby-health--breastfeeding-health': () =>
    require('../../../assets/catalogue-thumbnails/mother-and-baby-health--breastfeeding-health.jpg'),
  'mother-and-baby-health--pregnancy-vitamins-and-care': () =>
    require('../../../assets/catalogue-thumbnails/mother-and-baby-health--pregnancy-vitamins-and-care.jpg'),
  'motorcycle-accessories-helmets--helmets': () =>
    require('../../../assets/catalogue-thumbnails/motorcycle-accessories-helmets--helmets.jpg'),
  'motorcycle-accessories-helmets--motorcycle-accessories': () =>
    require('../../../assets/catalogue-thumbnails/motorcycle-accessories-helmets--motorcycle-accessories.jpg'),
  'motorcycle-accessories-helmets--riding-gear-and-reflectors': () =>
    require('../../../assets/catalogue-thumbnails/motorcycle-accessories-helmets--riding-gear-and-reflectors.jpg'),
  'motorcycle-boda-boda-parts--body-parts-and-seats': () =>
    require('../../../assets/catalogue-thumbnails/motorcycle-boda-boda-parts--body-parts-and-seats.jpg'),
  'motorcycle-boda-boda-parts--brakes-and-clutch': () =>
    require('../../../assets/catalogue-thumbnails/motorcycle-boda-boda-parts--brakes-and-clutch.jpg'),
  'motorcycle-boda-boda-parts--chains-sprockets-and-gears': () =>
    require('../../../assets/catalogue-thumbnails/motorcycle-boda-boda-parts--chains-sprockets-and-gears.jpg'),
  'motorcycle-boda-boda-parts--electrical-and-lights': () =>
    require('../../../assets/catalogue-thumbnails/motorcycle-boda-boda-parts--electrical-and-lights.jpg'),
  'motorcycle-boda-boda-parts--engine-parts': () =>
    require('../../../assets/catalogue-thumbnails/motorcycle-boda-boda-parts--engine-parts.jpg'),
  'motorcycle-boda-boda-parts--exhausts-and-carburettors': () =>
    require('../../../assets/catalogue-thumbnails/motorcycle-boda-boda-parts--exhausts-and-carburettors.jpg'),
  'motorcycle-boda-boda-parts--motorcycle-batteries': () =>
    require('../../../assets/catalogue-thumbnails/motorcycle-boda-boda-parts--motorcycle-batteries.jpg'),
  'musical-instruments': () => require('../../../assets/catalogue-thumbnails/musical-instruments.jpg'),
  'musical-instruments--accessories': () =>
    require('../../../assets/catalogue-thumbnails/musical-instruments--accessories.jpg'),
  'musical-instruments--brass-and-wind': () =>
    require('../../../assets/catalogue-thumbnails/musical-instruments--brass-and-wind.jpg'),
  'musical-instruments--drums': () => require('../../../assets/catalogue-thumbnails/musical-instruments--drums.jpg'),
  'musical-instruments--guitars': () =>
    require('../../../assets/catalogue-thumbnails/musical-instruments--guitars.jpg'),
  'musical-instruments--keyboards-and-pianos': () =>
    require('../../../assets/catalogue-thumbnails/musical-instruments--keyboards-and-pianos.jpg'),
  'musical-instruments--microphones-and-stands': () =>
    require('../../../assets/catalogue-thumbnails/musical-instruments--microphones-and-stands.jpg'),
  'musical-instruments--traditional-drums-and-instruments': () =>
    require('../../../assets/catalogue-thumbnails/musical-instruments--traditional-drums-and-instruments.jpg'),
  'musical-instruments--violins-and-strings': () =>
    require('../../../assets/catalogue-thumbnails/musical-instruments--violins-and-strings.jpg'),
  'nail-care--artificial-nails': () => require('../../../assets/catalogue-thumbnails/nail-care--artificial-nails.jpg'),
  'nail-care--manicure-and-pedicure-tools': () =>
    require('../../../assets/catalogue-thumbnails/nail-care--manicure-and-pedicure-tools.jpg'),
  'nail-care--nail-polish': () => require('../../../assets/catalogue-thumbnails/nail-care--nail-polish.jpg'),
  'networking-and-wi-fi--mobile-wi-fi-and-modems': () =>
    require('../../../assets/catalogue-thumbnails/networking-and-wi-fi--mobile-wi-fi-and-modems.jpg'),
  'networking-and-wi-fi--routers': () =>
    require('../../../assets/catalogue-thumbnails/networking-and-wi-fi--routers.jpg'),
  'networking-and-wi-fi--switches-and-cables': () =>
    require('../../../assets/catalogue-thumbnails/networking-and-wi-fi--switches-and-cables.jpg'),
  'networking-and-wi-fi--wi-fi-extenders': () =>
    require('../../../assets/catalogue-thumbnails/networking-and-wi-fi--wi-fi-extenders.jpg'),
  'office-furniture--filing-cabinets': () =>
    require('../../../assets/catalogue-thumbnails/office-furniture--filing-cabinets.jpg'),
  'office-furniture--office-chairs': () =>
    require('../../../assets/catalogue-thumbnails/office-furniture--office-chairs.jpg'),
  'office-furniture--office-desks': () =>
    require('../../../assets/catalogue-thumbnails/office-furniture--office-desks.jpg'),
  'office-furniture--reception-furniture': () =>
    require('../../../assets/catalogue-thumbnails/office-furniture--reception-furniture.jpg'),
  'office-supplies--envelopes-and-labels': () =>
    require('../../../assets/catalogue-thumbnails/office-supplies--envelopes-and-labels.jpg'),
  'office-supplies--files-and-folders': () =>
    require('../../../assets/catalogue-thumbnails/office-supplies--files-and-folders.jpg'),
  'office-supplies--pens-and-markers': () =>
    require('../../../assets/catalogue-thumbnails/office-supplies--pens-and-markers.jpg'),
  'office-supplies--stamps-and-ink-pads': () =>
    require('../../../assets/catalogue-thumbnails/office-supplies--stamps-and-ink-pads.jpg'),
  'office-supplies--staplers-and-punches': () =>
    require('../../../assets/catalogue-thumbnails/office-supplies--staplers-and-punches.jpg'),
  'office-supplies--whiteboards': () =>
    require('../../../assets/catalogue-thumbnails/office-supplies--whiteboards.jpg'),
  'oils-lubricants--brake-and-gear-fluids': () =>
    require('../../../assets/catalogue-thumbnails/oils-lubricants--brake-and-gear-fluids.jpg'),
  'oils-lubricants--coolants': () => require('../../../assets/catalogue-thumbnails/oils-lubricants--coolants.jpg'),
  'oils-lubricants--engine-oil': () => require('../../../assets/catalogue-thumbnails/oils-lubricants--engine-oil.jpg'),
  'oils-lubricants--grease': () => require('../../../assets/catalogue-thumbnails/oils-lubricants--grease.jpg'),
  'oral-care--mouthwash': () => require('../../../assets/catalogue-thumbnails/oral-care--mouthwash.jpg'),
  'oral-care--toothbrushes': () => require('../../../assets/catalogue-thumbnails/oral-care--toothbrushes.jpg'),
  'oral-care--toothpaste': () => require('../../../assets/catalogue-thumbnails/oral-care--toothpaste.jpg'),
  'over-the-counter-medicines--allergy': () =>
    require('../../../assets/catalogue-thumbnails/over-the-counter-medicines--allergy.jpg'),
  'over-the-counter-medicines--antacids-and-digestive-care': () =>
    require('../../../assets/catalogue-thumbnails/over-the-counter-medicines--antacids-and-digestive-care.jpg'),
  'over-the-counter-medicines--antiseptics-and-wound-care': () =>
    require('../../../assets/catalogue-thumbnails/over-the-counter-medicines--antiseptics-and-wound-care.jpg'),
  'over-the-counter-medicines--cough-cold-and-flu': () =>
    require('../../../assets/catalogue-thumbnails/over-the-counter-medicines--cough-cold-and-flu.jpg'),
  'over-the-counter-medicines--dewormers': () =>
    require('../../../assets/catalogue-thumbnails/over-the-counter-medicines--dewormers.jpg'),
  'over-the-counter-medicines--eye-and-ear-care': () =>
    require('../../../assets/catalogue-thumbnails/over-the-counter-medicines--eye-and-ear-care.jpg'),
  'over-the-counter-medicines--oral-rehydration': () =>
    require('../../../assets/catalogue-thumbnails/over-the-counter-medicines--oral-rehydration.jpg'),
  'over-the-counter-medicines--pain-and-fever': () =>
    require('../../../assets/catalogue-thumbnails/over-the-counter-medicines--pain-and-fever.jpg'),
  'packaging-supplies--bottles-and-jars': () =>
    require('../../../assets/catalogue-thumbnails/packaging-supplies--bottles-and-jars.jpg'),
  'packaging-supplies--carrier-bags': () =>
    require('../../../assets/catalogue-thumbnails/packaging-supplies--carrier-bags.jpg'),
  'packaging-supplies--cartons-and-boxes': () =>
    require('../../../assets/catalogue-thumbnails/packaging-supplies--cartons-and-boxes.jpg'),
  'packaging-supplies--tapes-and-wrapping': () =>
    require('../../../assets/catalogue-thumbnails/packaging-supplies--tapes-and-wrapping.jpg'),
  'paint-finishes--brushes-and-rollers': () =>
    require('../../../assets/catalogue-thumbnails/paint-finishes--brushes-and-rollers.jpg'),
  'paint-finishes--exterior-paint': () =>
    require('../../../assets/catalogue-thumbnails/paint-finishes--exterior-paint.jpg'),
  'paint-finishes--interior-paint': () =>
    require('../../../assets/catalogue-thumbnails/paint-finishes--interior-paint.jpg'),
  'paint-finishes--varnish-and-wood-finishes': () =>
    require('../../../assets/catalogue-thumbnails/paint-finishes--varnish-and-wood-finishes.jpg'),
  'party-and-disposables--disposable-cups-and-plates': () =>
    require('../../../assets/catalogue-thumbnails/party-and-disposables--disposable-cups-and-plates.jpg'),
  'party-and-disposables--serviettes': () =>
    require('../../../assets/catalogue-thumbnails/party-and-disposables--serviettes.jpg'),
  'perfumes--body-sprays': () => require('../../../assets/catalogue-thumbnails/perfumes--body-sprays.jpg'),
  'perfumes--mens-perfumes': () => require('../../../assets/catalogue-thumbnails/perfumes--mens-perfumes.jpg'),
  'perfumes--womens-perfumes': () => require('../../../assets/catalogue-thumbnails/perfumes--womens-perfumes.jpg'),
  'pesticides-herbicides--fungicides': () =>
    require('../../../assets/catalogue-thumbnails/pesticides-herbicides--fungicides.jpg'),
  'pesticides-herbicides--herbicides': () =>
    require('../../../assets/catalogue-thumbnails/pesticides-herbicides--herbicides.jpg'),
  'pesticides-herbicides--insecticides': () =>
    require('../../../assets/catalogue-thumbnails/pesticides-herbicides--insecticides.jpg'),
  'pet-animal-supplies': () => require('../../../assets/catalogue-thumbnails/pet-animal-supplies.jpg'),
  'pet-animal-supplies--bird-supplies': () =>
    require('../../../assets/catalogue-thumbnails/pet-animal-supplies--bird-supplies.jpg'),
  'pet-animal-supplies--cat-food-and-supplies': () =>
    require('../../../assets/catalogue-thumbnails/pet-animal-supplies--cat-food-and-supplies.jpg'),
  'pet-animal-supplies--dog-food-and-supplies': () =>
    require('../../../assets/catalogue-thumbnails/pet-animal-supplies--dog-food-and-supplies.jpg'),
  'pet-animal-supplies--fish-tanks': () =>
    require('../../../assets/catalogue-thumbnails/pet-animal-supplies--fish-tanks.jpg'),
  'pet-animal-supplies--kennels-and-cages': () =>
    require('../../../assets/catalogue-thumbnails/pet-animal-supplies--kennels-and-cages.jpg'),
  'pet-animal-supplies--livestock-supplies': () =>
    require('../../../assets/catalogue-thumbnails/pet-animal-supplies--livestock-supplies.jpg'),
  'pet-animal-supplies--pet-medicines': () =>
    require('../../../assets/catalogue-thumbnails/pet-animal-supplies--pet-medicines.jpg'),
  'pet-animal-supplies--poultry-supplies': () =>
    require('../../../assets/catalogue-thumbnails/pet-animal-supplies--poultry-supplies.jpg'),
  'pharmacy-health-wellness': () => require('../../../assets/catalogue-thumbnails/pharmacy-health-wellness.jpg'),
  'pharmacy-health-wellness--chronic-care': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-health-wellness--chronic-care.jpg'),
  'pharmacy-health-wellness--family-planning-sexual-health': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-health-wellness--family-planning-sexual-health.jpg'),
  'pharmacy-health-wellness--first-aid': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-health-wellness--first-aid.jpg'),
  'pharmacy-health-wellness--herbal-and-traditional-remedies': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-health-wellness--herbal-and-traditional-remedies.jpg'),
  'pharmacy-health-wellness--home-test-kits': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-health-wellness--home-test-kits.jpg'),
  'pharmacy-health-wellness--medical-devices-bp-machines-thermometers': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-health-wellness--medical-devices-bp-machines-thermometers.jpg'),
  'pharmacy-health-wellness--mobility-aids': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-health-wellness--mobility-aids.jpg'),
  'pharmacy-health-wellness--mother-and-baby-health': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-health-wellness--mother-and-baby-health.jpg'),
  'pharmacy-health-wellness--over-the-counter-medicines': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-health-wellness--over-the-counter-medicines.jpg'),
  'pharmacy-health-wellness--personal-protection': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-health-wellness--personal-protection.jpg'),
  'pharmacy-health-wellness--pharmacy-packages-and-kits': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-health-wellness--pharmacy-packages-and-kits.jpg'),
  'pharmacy-health-wellness--pharmacy-personal-care-and-cosmetics': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-health-wellness--pharmacy-personal-care-and-cosmetics.jpg'),
  'pharmacy-health-wellness--prescription-medicines': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-health-wellness--prescription-medicines.jpg'),
  'pharmacy-health-wellness--vitamins-supplements': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-health-wellness--vitamins-supplements.jpg'),
  'pharmacy-health-wellness--wellness': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-health-wellness--wellness.jpg'),
  'pharmacy-packages-and-kits--family-medicine-kits': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-packages-and-kits--family-medicine-kits.jpg'),
  'pharmacy-packages-and-kits--travel-health-kits': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-packages-and-kits--travel-health-kits.jpg'),
  'pharmacy-personal-care-and-cosmetics--hair-and-scalp-treatments': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-personal-care-and-cosmetics--hair-and-scalp-treatments.jpg'),
  'pharmacy-personal-care-and-cosmetics--medicated-skin-care': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-personal-care-and-cosmetics--medicated-skin-care.jpg'),
  'pharmacy-personal-care-and-cosmetics--oral-and-dental-health': () =>
    require('../../../assets/catalogue-thumbnails/pharmacy-personal-care-and-cosmetics--oral-and-dental-health.jpg'),
  'phone-cases-and-screen-protectors--phone-cases': () =>
    require('../../../assets/catalogue-thumbnails/phone-cases-and-screen-protectors--phone-cases.jpg'),
  'phone-cases-and-screen-protectors--screen-protectors': () =>
    require('../../../assets/catalogue-thumbnails/phone-cases-and-screen-protectors--screen-protectors.jpg'),
  'phone-cases-and-screen-protectors--tablet-cases': () =>
    require('../../../assets/catalogue-thumbnails/phone-cases-and-screen-protectors--tablet-cases.jpg'),
  'phone-parts-and-repair--phone-batteries': () =>
    require('../../../assets/catalogue-thumbnails/phone-parts-and-repair--phone-batteries.jpg'),
  'phone-parts-and-repair--phone-screens': () =>
    require('../../../assets/catalogue-thumbnails/phone-parts-and-repair--phone-screens.jpg'),
  'phone-parts-and-repair--repair-tools-for-phones': () =>
    require('../../../assets/catalogue-thumbnails/phone-parts-and-repair--repair-tools-for-phones.jpg'),
  'plants-and-pots--flower-pots': () =>
    require('../../../assets/catalogue-thumbnails/plants-and-pots--flower-pots.jpg'),
  'plants-and-pots--flower-seeds-and-bulbs': () =>
    require('../../../assets/catalogue-thumbnails/plants-and-pots--flower-seeds-and-bulbs.jpg'),
  'plants-and-pots--house-plants': () =>
    require('../../../assets/catalogue-thumbnails/plants-and-pots--house-plants.jpg'),
  'plants-and-pots--tree-seedlings': () =>
    require('../../../assets/catalogue-thumbnails/plants-and-pots--tree-seedlings.jpg'),
  'plates-cups-and-cutlery--cups-and-mugs': () =>
    require('../../../assets/catalogue-thumbnails/plates-cups-and-cutlery--cups-and-mugs.jpg'),
  'plates-cups-and-cutlery--cutlery': () =>
    require('../../../assets/catalogue-thumbnails/plates-cups-and-cutlery--cutlery.jpg'),
  'plates-cups-and-cutlery--glasses': () =>
    require('../../../assets/catalogue-thumbnails/plates-cups-and-cutlery--glasses.jpg'),
  'plates-cups-and-cutlery--plates-and-bowls': () =>
    require('../../../assets/catalogue-thumbnails/plates-cups-and-cutlery--plates-and-bowls.jpg'),
  'plates-cups-and-cutlery--teapots': () =>
    require('../../../assets/catalogue-thumbnails/plates-cups-and-cutlery--teapots.jpg'),
  'plumbing--pipes-and-fittings': () =>
    require('../../../assets/catalogue-thumbnails/plumbing--pipes-and-fittings.jpg'),
  'plumbing--sinks-toilets-and-showers': () =>
    require('../../../assets/catalogue-thumbnails/plumbing--sinks-toilets-and-showers.jpg'),
  'plumbing--taps-and-mixers': () => require('../../../assets/catalogue-thumbnails/plumbing--taps-and-mixers.jpg'),
  'plumbing--water-tanks': () => require('../../../assets/catalogue-thumbnails/plumbing--water-tanks.jpg'),
  'point-of-sale-equipment--barcode-scanners': () =>
    require('../../../assets/catalogue-thumbnails/point-of-sale-equipment--barcode-scanners.jpg'),
  'point-of-sale-equipment--cash-drawers': () =>
    require('../../../assets/catalogue-thumbnails/point-of-sale-equipment--cash-drawers.jpg'),
  'point-of-sale-equipment--receipt-printers': () =>
    require('../../../assets/catalogue-thumbnails/point-of-sale-equipment--receipt-printers.jpg'),
  'poultry-equipment--feeders-and-drinkers': () =>
    require('../../../assets/catalogue-thumbnails/poultry-equipment--feeders-and-drinkers.jpg'),
  'poultry-equipment--incubators-and-brooders': () =>
    require('../../../assets/catalogue-thumbnails/poultry-equipment--incubators-and-brooders.jpg'),
  'prams-and-carriers--baby-carriers': () =>
    require('../../../assets/catalogue-thumbnails/prams-and-carriers--baby-carriers.jpg'),
  'prams-and-carriers--car-seats': () =>
    require('../../../assets/catalogue-thumbnails/prams-and-carriers--car-seats.jpg'),
  'prams-and-carriers--prams-and-strollers': () =>
    require('../../../assets/catalogue-thumbnails/prams-and-carriers--prams-and-strollers.jpg'),
  'prescription-medicines--antibiotics-and-anti-infectives': () =>
    require('../../../assets/catalogue-thumbnails/prescription-medicines--antibiotics-and-anti-infectives.jpg'),
  'prescription-medicines--antimalarials': () =>
    require('../../../assets/catalogue-thumbnails/prescription-medicines--antimalarials.jpg'),
  'prescription-medicines--asthma-and-respiratory': () =>
    require('../../../assets/catalogue-thumbnails/prescription-medicines--asthma-and-respiratory.jpg'),
  'prescription-medicines--blood-pressure-and-heart': () =>
    require('../../../assets/catalogue-thumbnails/prescription-medicines--blood-pressure-and-heart.jpg'),
  'prescription-medicines--diabetes': () =>
    require('../../../assets/catalogue-thumbnails/prescription-medicines--diabetes.jpg'),
  'prescription-medicines--eye-and-ear-prescription': () =>
    require('../../../assets/catalogue-thumbnails/prescription-medicines--eye-and-ear-prescription.jpg'),
  'prescription-medicines--hiv-and-chronic-care': () =>
    require('../../../assets/catalogue-thumbnails/prescription-medicines--hiv-and-chronic-care.jpg'),
  'prescription-medicines--hormones-and-prescription-contraceptives': () =>
    require('../../../assets/catalogue-thumbnails/prescription-medicines--hormones-and-prescription-contraceptives.jpg'),
  'prescription-medicines--mental-health-and-neurology': () =>
    require('../../../assets/catalogue-thumbnails/prescription-medicines--mental-health-and-neurology.jpg'),
  'prescription-medicines--pain-and-inflammation-prescription': () =>
    require('../../../assets/catalogue-thumbnails/prescription-medicines--pain-and-inflammation-prescription.jpg'),
  'prescription-medicines--skin-treatments-prescription': () =>
    require('../../../assets/catalogue-thumbnails/prescription-medicines--skin-treatments-prescription.jpg'),
  'prescription-medicines--stomach-and-digestive-prescription': () =>
    require('../../../assets/catalogue-thumbnails/prescription-medicines--stomach-and-digestive-prescription.jpg'),
  'printers-scanners-ink--ink-and-toner': () =>
    require('../../../assets/catalogue-thumbnails/printers-scanners-ink--ink-and-toner.jpg'),
  'printers-scanners-ink--photocopiers': () =>
    require('../../../assets/catalogue-thumbnails/printers-scanners-ink--photocopiers.jpg'),
  'printers-scanners-ink--printers': () =>
    require('../../../assets/catalogue-thumbnails/printers-scanners-ink--printers.jpg'),
  'printers-scanners-ink--printing-paper': () =>
    require('../../../assets/catalogue-thumbnails/printers-scanners-ink--printing-paper.jpg'),
  'printers-scanners-ink--scanners': () =>
    require('../../../assets/catalogue-thumbnails/printers-scanners-ink--scanners.jpg'),
  // For the slug 'property', `catalogueThumbnail` calls this function for `source`, which loads
  // the bundled property.jpg, and sets `defaultPath` to '/category-images/nodes/property.webp'.
  // The key therefore feeds both results: renaming it changes the path as well as the slug that
  // finds the picture, even if the `require` stays the same.
  property: () => require('../../../assets/catalogue-thumbnails/property.jpg'),
  'property--commercial-property': () =>
    require('../../../assets/catalogue-thumbnails/property--commercial-property.jpg'),
  'property--houses-and-apartments-for-sale': () =>
    require('../../../assets/catalogue-thumbnails/property--houses-and-apartments-for-sale.jpg'),
  'property--land-and-plots': () => require('../../../assets/catalogue-thumbnails/property--land-and-plots.jpg'),
  'racket-sports--badminton': () => require('../../../assets/catalogue-thumbnails/racket-sports--badminton.jpg'),
  'racket-sports--tennis': () => require('../../../assets/catalogue-thumbnails/racket-sports--tennis.jpg'),
  'refrigerators-and-freezers--chest-freezers': () =>
    require('../../../assets/catalogue-thumbnails/refrigerators-and-freezers--chest-freezers.jpg'),
  'refrigerators-and-freezers--display-coolers': () =>
    require('../../../assets/catalogue-thumbnails/refrigerators-and-freezers--display-coolers.jpg'),
  'refrigerators-and-freezers--double-door-refrigerators': () =>
    require('../../../assets/catalogue-thumbnails/refrigerators-and-freezers--double-door-refrigerators.jpg'),
  'refrigerators-and-freezers--single-door-refrigerators': () =>
    require('../../../assets/catalogue-thumbnails/refrigerators-and-freezers--single-door-refrigerators.jpg'),
  'religious-books--bibles': () => require('../../../assets/catalogue-thumbnails/religious-books--bibles.jpg'),
  'religious-books--qurans': () => require('../../../assets/catalogue-thumbnails/religious-books--qurans.jpg'),
  // Some last parts below also occur under other parents, such as 'restaurants--chicken' beside
  // 'meat-poultry-fish--chicken', and 'restaurants--pork' beside 'meat-poultry-fish--pork'. The
  // full two-part key keeps a restaurant's dish and a grocery item on different pictures; keys
  // made of the last part alone would collide in this object.
  restaurants: () => require('../../../assets/catalogue-thumbnails/restaurants.jpg'),
  'restaurants--alcohol': () => require('../../../assets/catalogue-thumbnails/restaurants--alcohol.jpg'),
  'restaurants--bakery-pastry': () => require('../../../assets/catalogue-thumbnails/restaurants--bakery-pastry.jpg'),
  'restaurants--burgers-sandwiches': () =>
    require('../../../assets/catalogue-thumbnails/restaurants--burgers-sandwiches.jpg'),
  'restaurants--chicken': () => require('../../../assets/catalogue-thumbnails/restaurants--chicken.jpg'),
  'restaurants--desserts': () => require('../../../assets/catalogue-thumbnails/restaurants--desserts.jpg'),
  'restaurants--fast-food': () => require('../../../assets/catalogue-thumbnails/restaurants--fast-food.jpg'),
  'restaurants--fish-seafood': () => require('../../../assets/catalogue-thumbnails/restaurants--fish-seafood.jpg'),
  'restaurants--grills-roast-muchomo': () =>
    require('../../../assets/catalogue-thumbnails/restaurants--grills-roast-muchomo.jpg'),
  'restaurants--international-cuisines': () =>
    require('../../../assets/catalogue-thumbnails/restaurants--international-cuisines.jpg'),
  'restaurants--juices-smoothies': () =>
    require('../../../assets/catalogue-thumbnails/restaurants--juices-smoothies.jpg'),
  'restaurants--local-dishes': () => require('../../../assets/catalogue-thumbnails/restaurants--local-dishes.jpg'),
  'restaurants--pizza': () => require('../../../assets/catalogue-thumbnails/restaurants--pizza.jpg'),
  'restaurants--pork': () => require('../../../assets/catalogue-thumbnails/restaurants--pork.jpg'),
  'restaurants--rice-pilau': () => require('../../../assets/catalogue-thumbnails/restaurants--rice-pilau.jpg'),
  'restaurants--rolex-street-food': () =>
    require('../../../assets/catalogue-thumbnails/restaurants--rolex-street-food.jpg'),
  'restaurants--sandwiches': () => require('../../../assets/catalogue-thumbnails/restaurants--sandwiches.jpg'),
  'restaurants--snacks-starters': () =>
    require('../../../assets/catalogue-thumbnails/restaurants--snacks-starters.jpg'),
  'restaurants--tea-coffee': () => require('../../../assets/catalogue-thumbnails/restaurants--tea-coffee.jpg'),
  'safety-and-ppe--gloves-and-masks': () =>
    require('../../../assets/catalogue-thumbnails/safety-and-ppe--gloves-and-masks.jpg'),
  'safety-and-ppe--helmets-and-hi-vis': () =>
    require('../../../assets/catalogue-thumbnails/safety-and-ppe--helmets-and-hi-vis.jpg'),
  'safety-and-ppe--safety-boots': () =>
    require('../../../assets/catalogue-thumbnails/safety-and-ppe--safety-boots.jpg'),
  'salon-equipment--barbers-tools': () =>
    require('../../../assets/catalogue-thumbnails/salon-equipment--barbers-tools.jpg'),
  'salon-equipment--hair-steamers-and-dryers': () =>
    require('../../../assets/catalogue-thumbnails/salon-equipment--hair-steamers-and-dryers.jpg'),
  'salon-equipment--salon-chairs': () =>
    require('../../../assets/catalogue-thumbnails/salon-equipment--salon-chairs.jpg'),
  'salt-and-seasoning--salt': () => require('../../../assets/catalogue-thumbnails/salt-and-seasoning--salt.jpg'),
  'salt-and-seasoning--stock-cubes': () =>
    require('../../../assets/catalogue-thumbnails/salt-and-seasoning--stock-cubes.jpg'),
  'sandals-slippers--crafts-sandals': () =>
    require('../../../assets/catalogue-thumbnails/sandals-slippers--crafts-sandals.jpg'),
  'sandals-slippers--slippers': () => require('../../../assets/catalogue-thumbnails/sandals-slippers--slippers.jpg'),
  'school-books--nursery-books': () => require('../../../assets/catalogue-thumbnails/school-books--nursery-books.jpg'),
  'school-books--past-papers-and-revision': () =>
    require('../../../assets/catalogue-thumbnails/school-books--past-papers-and-revision.jpg'),
  'school-books--primary-school-books': () =>
    require('../../../assets/catalogue-thumbnails/school-books--primary-school-books.jpg'),
  'school-books--secondary-school-books': () =>
    require('../../../assets/catalogue-thumbnails/school-books--secondary-school-books.jpg'),
  'school-books--university-books': () =>
    require('../../../assets/catalogue-thumbnails/school-books--university-books.jpg'),
  'school-uniforms--school-shirts-and-blouses': () =>
    require('../../../assets/catalogue-thumbnails/school-uniforms--school-shirts-and-blouses.jpg'),
  'school-uniforms--school-skirts-and-trousers': () =>
    require('../../../assets/catalogue-thumbnails/school-uniforms--school-skirts-and-trousers.jpg'),
  'school-uniforms--school-sweaters': () =>
    require('../../../assets/catalogue-thumbnails/school-uniforms--school-sweaters.jpg'),
  'school-uniforms--school-ties-and-badges': () =>
    require('../../../assets/catalogue-thumbnails/school-uniforms--school-ties-and-badges.jpg'),
  'second-hand-clothes--clothes-in-bales': () =>
    require('../../../assets/catalogue-thumbnails/second-hand-clothes--clothes-in-bales.jpg'),
  'second-hand-clothes--second-hand-childrens-clothes': () =>
    require('../../../assets/catalogue-thumbnails/second-hand-clothes--second-hand-childrens-clothes.jpg'),
  'second-hand-clothes--second-hand-mens-clothes': () =>
    require('../../../assets/catalogue-thumbnails/second-hand-clothes--second-hand-mens-clothes.jpg'),
  'second-hand-clothes--second-hand-womens-clothes': () =>
    require('../../../assets/catalogue-thumbnails/second-hand-clothes--second-hand-womens-clothes.jpg'),
  'security-equipment--alarms-and-access-control': () =>
    require('../../../assets/catalogue-thumbnails/security-equipment--alarms-and-access-control.jpg'),
  'security-equipment--safes': () => require('../../../assets/catalogue-thumbnails/security-equipment--safes.jpg'),
  'seeds-seedlings--bean-and-legume-seeds': () =>
    require('../../../assets/catalogue-thumbnails/seeds-seedlings--bean-and-legume-seeds.jpg'),
  'seeds-seedlings--maize-and-cereal-seeds': () =>
    require('../../../assets/catalogue-thumbnails/seeds-seedlings--maize-and-cereal-seeds.jpg'),
  'seeds-seedlings--seedlings-and-cuttings': () =>
    require('../../../assets/catalogue-thumbnails/seeds-seedlings--seedlings-and-cuttings.jpg'),
  'seeds-seedlings--vegetable-seeds': () =>
    require('../../../assets/catalogue-thumbnails/seeds-seedlings--vegetable-seeds.jpg'),
  'shaving-and-grooming--electric-shavers': () =>
    require('../../../assets/catalogue-thumbnails/shaving-and-grooming--electric-shavers.jpg'),
  'shaving-and-grooming--razors-and-blades': () =>
    require('../../../assets/catalogue-thumbnails/shaving-and-grooming--razors-and-blades.jpg'),
  'shaving-and-grooming--shaving-creams': () =>
    require('../../../assets/catalogue-thumbnails/shaving-and-grooming--shaving-creams.jpg'),
  // 'shoes' and 'shoes-bags-accessories' are unrelated keys to the lookup, which compares whole
  // strings and not beginnings. 'shoes--gumboots' hangs under this one, while
  // 'shoes-bags-accessories--mens-shoes' hangs under the other, so a new entry must carry the
  // exact parent slug before its '--'.
  shoes: () => require('../../../assets/catalogue-thumbnails/shoes.jpg'),
  'shoes--football-boots': () => require('../../../assets/catalogue-thumbnails/shoes--football-boots.jpg'),
  'shoes--gumboots': () => require('../../../assets/catalogue-thumbnails/shoes--gumboots.jpg'),
  'shoes--running-shoes': () => require('../../../assets/catalogue-thumbnails/shoes--running-shoes.jpg'),
  'shoes-bags-accessories': () => require('../../../assets/catalogue-thumbnails/shoes-bags-accessories.jpg'),
  'shoes-bags-accessories--backpacks-and-school-bags': () =>
    require('../../../assets/catalogue-thumbnails/shoes-bags-accessories--backpacks-and-school-bags.jpg'),
  'shoes-bags-accessories--belts-and-ties': () =>
    require('../../../assets/catalogue-thumbnails/shoes-bags-accessories--belts-and-ties.jpg'),
  'shoes-bags-accessories--childrens-shoes': () =>
    require('../../../assets/catalogue-thumbnails/shoes-bags-accessories--childrens-shoes.jpg'),
  'shoes-bags-accessories--handbags': () =>
    require('../../../assets/catalogue-thumbnails/shoes-bags-accessories--handbags.jpg'),
  'shoes-bags-accessories--jewellery': () =>
    require('../../../assets/catalogue-thumbnails/shoes-bags-accessories--jewellery.jpg'),
  'shoes-bags-accessories--mens-shoes': () =>
    require('../../../assets/catalogue-thumbnails/shoes-bags-accessories--mens-shoes.jpg'),
  'shoes-bags-accessories--sandals-slippers': () =>
    require('../../../assets/catalogue-thumbnails/shoes-bags-accessories--sandals-slippers.jpg'),
  'shoes-bags-accessories--sunglasses': () =>
    require('../../../assets/catalogue-thumbnails/shoes-bags-accessories--sunglasses.jpg'),
  'shoes-bags-accessories--travel-bags-and-suitcases': () =>
    require('../../../assets/catalogue-thumbnails/shoes-bags-accessories--travel-bags-and-suitcases.jpg'),
  'shoes-bags-accessories--umbrellas': () =>
    require('../../../assets/catalogue-thumbnails/shoes-bags-accessories--umbrellas.jpg'),
  'shoes-bags-accessories--wallets-and-purses': () =>
    require('../../../assets/catalogue-thumbnails/shoes-bags-accessories--wallets-and-purses.jpg'),
  'shoes-bags-accessories--watches': () =>
    require('../../../assets/catalogue-thumbnails/shoes-bags-accessories--watches.jpg'),
  'shoes-bags-accessories--womens-shoes': () =>
    require('../../../assets/catalogue-thumbnails/shoes-bags-accessories--womens-shoes.jpg'),
  'skin-care--face-care': () => require('../../../assets/catalogue-thumbnails/skin-care--face-care.jpg'),
  'skin-care--lotions-and-creams': () =>
    require('../../../assets/catalogue-thumbnails/skin-care--lotions-and-creams.jpg'),
  'skin-care--petroleum-jelly': () => require('../../../assets/catalogue-thumbnails/skin-care--petroleum-jelly.jpg'),
  'skin-care--shea-and-natural-oils': () =>
    require('../../../assets/catalogue-thumbnails/skin-care--shea-and-natural-oils.jpg'),
  'skin-care--sunscreen': () => require('../../../assets/catalogue-thumbnails/skin-care--sunscreen.jpg'),
  'smart-home-devices--smart-lights': () =>
    require('../../../assets/catalogue-thumbnails/smart-home-devices--smart-lights.jpg'),
  'smart-home-devices--smart-locks-and-doorbells': () =>
    require('../../../assets/catalogue-thumbnails/smart-home-devices--smart-locks-and-doorbells.jpg'),
  'smart-home-devices--smart-plugs-and-switches': () =>
    require('../../../assets/catalogue-thumbnails/smart-home-devices--smart-plugs-and-switches.jpg'),
  'smart-home-devices--smart-speakers': () =>
    require('../../../assets/catalogue-thumbnails/smart-home-devices--smart-speakers.jpg'),
  'smartphones--android-smartphones': () =>
    require('../../../assets/catalogue-thumbnails/smartphones--android-smartphones.jpg'),
  'smartphones--foldable-smartphones': () =>
    require('../../../assets/catalogue-thumbnails/smartphones--foldable-smartphones.jpg'),
  'smartphones--iphones': () => require('../../../assets/catalogue-thumbnails/smartphones--iphones.jpg'),
  'smartphones--refurbished-smartphones': () =>
    require('../../../assets/catalogue-thumbnails/smartphones--refurbished-smartphones.jpg'),
  'smartwatches-and-bands--fitness-bands': () =>
    require('../../../assets/catalogue-thumbnails/smartwatches-and-bands--fitness-bands.jpg'),
  'smartwatches-and-bands--smartwatches': () =>
    require('../../../assets/catalogue-thumbnails/smartwatches-and-bands--smartwatches.jpg'),
  'snacks-and-sweets--biscuits': () => require('../../../assets/catalogue-thumbnails/snacks-and-sweets--biscuits.jpg'),
  'snacks-and-sweets--chocolate': () =>
    require('../../../assets/catalogue-thumbnails/snacks-and-sweets--chocolate.jpg'),
  'snacks-and-sweets--crisps': () => require('../../../assets/catalogue-thumbnails/snacks-and-sweets--crisps.jpg'),
  'snacks-and-sweets--nuts': () => require('../../../assets/catalogue-thumbnails/snacks-and-sweets--nuts.jpg'),
  'snacks-and-sweets--popcorn': () => require('../../../assets/catalogue-thumbnails/snacks-and-sweets--popcorn.jpg'),
  'snacks-and-sweets--sweets': () => require('../../../assets/catalogue-thumbnails/snacks-and-sweets--sweets.jpg'),
  'sofas--armchairs': () => require('../../../assets/catalogue-thumbnails/sofas--armchairs.jpg'),
  'sofas--corner-sofas': () => require('../../../assets/catalogue-thumbnails/sofas--corner-sofas.jpg'),
  'sofas--sofa-beds': () => require('../../../assets/catalogue-thumbnails/sofas--sofa-beds.jpg'),
  'sofas--sofa-sets': () => require('../../../assets/catalogue-thumbnails/sofas--sofa-sets.jpg'),
  'software--accounting-software': () =>
    require('../../../assets/catalogue-thumbnails/software--accounting-software.jpg'),
  'software--antivirus-and-security': () =>
    require('../../../assets/catalogue-thumbnails/software--antivirus-and-security.jpg'),
  'software--office-software': () => require('../../../assets/catalogue-thumbnails/software--office-software.jpg'),
  'software--operating-systems': () => require('../../../assets/catalogue-thumbnails/software--operating-systems.jpg'),
  'solar-backup-power': () => require('../../../assets/catalogue-thumbnails/solar-backup-power.jpg'),
  'solar-backup-power--batteries': () =>
    require('../../../assets/catalogue-thumbnails/solar-backup-power--batteries.jpg'),
  'solar-backup-power--charge-controllers': () =>
    require('../../../assets/catalogue-thumbnails/solar-backup-power--charge-controllers.jpg'),
  'solar-backup-power--generators': () =>
    require('../../../assets/catalogue-thumbnails/solar-backup-power--generators.jpg'),
  'solar-backup-power--inverters': () =>
    require('../../../assets/catalogue-thumbnails/solar-backup-power--inverters.jpg'),
  'solar-backup-power--solar-accessories-and-cables': () =>
    require('../../../assets/catalogue-thumbnails/solar-backup-power--solar-accessories-and-cables.jpg'),
  'solar-backup-power--solar-home-systems': () =>
    require('../../../assets/catalogue-thumbnails/solar-backup-power--solar-home-systems.jpg'),
  'solar-backup-power--solar-lamps-lanterns': () =>
    require('../../../assets/catalogue-thumbnails/solar-backup-power--solar-lamps-lanterns.jpg'),
  'solar-backup-power--solar-panels': () =>
    require('../../../assets/catalogue-thumbnails/solar-backup-power--solar-panels.jpg'),
  'solar-backup-power--solar-water-pumps': () =>
    require('../../../assets/catalogue-thumbnails/solar-backup-power--solar-water-pumps.jpg'),
  'solar-backup-power--ups-stabilizers': () =>
    require('../../../assets/catalogue-thumbnails/solar-backup-power--ups-stabilizers.jpg'),
  'spices-and-sauces--chilli-sauces': () =>
    require('../../../assets/catalogue-thumbnails/spices-and-sauces--chilli-sauces.jpg'),
  'spices-and-sauces--curry-and-mixed-spices': () =>
    require('../../../assets/catalogue-thumbnails/spices-and-sauces--curry-and-mixed-spices.jpg'),
  'spices-and-sauces--soy-sauce-and-vinegar': () =>
    require('../../../assets/catalogue-thumbnails/spices-and-sauces--soy-sauce-and-vinegar.jpg'),
  'spices-and-sauces--tomato-sauce-and-ketchup': () =>
    require('../../../assets/catalogue-thumbnails/spices-and-sauces--tomato-sauce-and-ketchup.jpg'),
  'sports-fitness': () => require('../../../assets/catalogue-thumbnails/sports-fitness.jpg'),
  'sports-fitness--bicycles': () => require('../../../assets/catalogue-thumbnails/sports-fitness--bicycles.jpg'),
  'sports-fitness--boxing-and-martial-arts': () =>
    require('../../../assets/catalogue-thumbnails/sports-fitness--boxing-and-martial-arts.jpg'),
  'sports-fitness--camping-and-hiking': () =>
    require('../../../assets/catalogue-thumbnails/sports-fitness--camping-and-hiking.jpg'),
  'sports-fitness--fishing': () => require('../../../assets/catalogue-thumbnails/sports-fitness--fishing.jpg'),
  'sports-fitness--football': () => require('../../../assets/catalogue-thumbnails/sports-fitness--football.jpg'),
  'sports-fitness--gym-and-weights': () =>
    require('../../../assets/catalogue-thumbnails/sports-fitness--gym-and-weights.jpg'),
  'sports-fitness--indoor-games': () =>
    require('../../../assets/catalogue-thumbnails/sports-fitness--indoor-games.jpg'),
  'sports-fitness--jerseys-and-kits': () =>
    require('../../../assets/catalogue-thumbnails/sports-fitness--jerseys-and-kits.jpg'),
  'sports-fitness--netball-and-basketball': () =>
    require('../../../assets/catalogue-thumbnails/sports-fitness--netball-and-basketball.jpg'),
  'sports-fitness--racket-sports': () =>
    require('../../../assets/catalogue-thumbnails/sports-fitness--racket-sports.jpg'),
  'sports-fitness--running': () => require('../../../assets/catalogue-thumbnails/sports-fitness--running.jpg'),
  'sports-fitness--swimming': () => require('../../../assets/catalogue-thumbnails/sports-fitness--swimming.jpg'),
  'sports-fitness--trophies-and-medals': () =>
    require('../../../assets/catalogue-thumbnails/sports-fitness--trophies-and-medals.jpg'),
  'sportswear--gym-wear': () => require('../../../assets/catalogue-thumbnails/sportswear--gym-wear.jpg'),
  'sportswear--tracksuits': () => require('../../../assets/catalogue-thumbnails/sportswear--tracksuits.jpg'),
  'steel-and-iron-bars--reinforcement-bars': () =>
    require('../../../assets/catalogue-thumbnails/steel-and-iron-bars--reinforcement-bars.jpg'),
  'steel-and-iron-bars--steel-sections-and-pipes': () =>
    require('../../../assets/catalogue-thumbnails/steel-and-iron-bars--steel-sections-and-pipes.jpg'),
  'steel-and-iron-bars--wire-mesh-and-brc': () =>
    require('../../../assets/catalogue-thumbnails/steel-and-iron-bars--wire-mesh-and-brc.jpg'),
  'storage-devices--external-hard-drives': () =>
    require('../../../assets/catalogue-thumbnails/storage-devices--external-hard-drives.jpg'),
  'storage-devices--flash-drives': () =>
    require('../../../assets/catalogue-thumbnails/storage-devices--flash-drives.jpg'),
  'storage-devices--memory-cards': () =>
    require('../../../assets/catalogue-thumbnails/storage-devices--memory-cards.jpg'),
  'storage-devices--solid-state-drives': () =>
    require('../../../assets/catalogue-thumbnails/storage-devices--solid-state-drives.jpg'),
  'sugar-tea-and-coffee--cocoa-and-drinking-chocolate': () =>
    require('../../../assets/catalogue-thumbnails/sugar-tea-and-coffee--cocoa-and-drinking-chocolate.jpg'),
  'sugar-tea-and-coffee--coffee': () =>
    require('../../../assets/catalogue-thumbnails/sugar-tea-and-coffee--coffee.jpg'),
  'sugar-tea-and-coffee--honey-and-sweeteners': () =>
    require('../../../assets/catalogue-thumbnails/sugar-tea-and-coffee--honey-and-sweeteners.jpg'),
  'sugar-tea-and-coffee--sugar': () => require('../../../assets/catalogue-thumbnails/sugar-tea-and-coffee--sugar.jpg'),
  'sugar-tea-and-coffee--tea': () => require('../../../assets/catalogue-thumbnails/sugar-tea-and-coffee--tea.jpg'),
  'swimming--floats-and-life-jackets': () =>
    require('../../../assets/catalogue-thumbnails/swimming--floats-and-life-jackets.jpg'),
  'swimming--swimming-goggles': () => require('../../../assets/catalogue-thumbnails/swimming--swimming-goggles.jpg'),
  'tablets--android-tablets': () => require('../../../assets/catalogue-thumbnails/tablets--android-tablets.jpg'),
  'tablets--childrens-tablets': () => require('../../../assets/catalogue-thumbnails/tablets--childrens-tablets.jpg'),
  'tablets--ipads': () => require('../../../assets/catalogue-thumbnails/tablets--ipads.jpg'),
  'tablets--tablet-keyboards-and-pens': () =>
    require('../../../assets/catalogue-thumbnails/tablets--tablet-keyboards-and-pens.jpg'),
  'televisions--digital-tvs': () => require('../../../assets/catalogue-thumbnails/televisions--digital-tvs.jpg'),
  'televisions--large-screen-tvs': () =>
    require('../../../assets/catalogue-thumbnails/televisions--large-screen-tvs.jpg'),
  'televisions--refurbished-tvs': () =>
    require('../../../assets/catalogue-thumbnails/televisions--refurbished-tvs.jpg'),
  'televisions--smart-tvs': () => require('../../../assets/catalogue-thumbnails/televisions--smart-tvs.jpg'),
  'tiles--floor-tiles': () => require('../../../assets/catalogue-thumbnails/tiles--floor-tiles.jpg'),
  'tiles--tile-adhesive-and-grout': () =>
    require('../../../assets/catalogue-thumbnails/tiles--tile-adhesive-and-grout.jpg'),
  'tiles--wall-tiles': () => require('../../../assets/catalogue-thumbnails/tiles--wall-tiles.jpg'),
  'tools-equipment--hand-tools': () => require('../../../assets/catalogue-thumbnails/tools-equipment--hand-tools.jpg'),
  'tools-equipment--ladders-and-scaffolding': () =>
    require('../../../assets/catalogue-thumbnails/tools-equipment--ladders-and-scaffolding.jpg'),
  'tools-equipment--measuring-tools': () =>
    require('../../../assets/catalogue-thumbnails/tools-equipment--measuring-tools.jpg'),
  'tools-equipment--power-tools': () =>
    require('../../../assets/catalogue-thumbnails/tools-equipment--power-tools.jpg'),
  'tools-equipment--wheelbarrows': () =>
    require('../../../assets/catalogue-thumbnails/tools-equipment--wheelbarrows.jpg'),
  'toys-games': () => require('../../../assets/catalogue-thumbnails/toys-games.jpg'),
  'toys-games--building-blocks-and-puzzles': () =>
    require('../../../assets/catalogue-thumbnails/toys-games--building-blocks-and-puzzles.jpg'),
  'toys-games--dolls-and-soft-toys': () =>
    require('../../../assets/catalogue-thumbnails/toys-games--dolls-and-soft-toys.jpg'),
  'toys-games--educational-toys': () =>
    require('../../../assets/catalogue-thumbnails/toys-games--educational-toys.jpg'),
  'toys-games--outdoor-toys': () => require('../../../assets/catalogue-thumbnails/toys-games--outdoor-toys.jpg'),
  'toys-games--party-supplies': () => require('../../../assets/catalogue-thumbnails/toys-games--party-supplies.jpg'),
  'toys-games--ride-on-toys': () => require('../../../assets/catalogue-thumbnails/toys-games--ride-on-toys.jpg'),
  'toys-games--toy-cars': () => require('../../../assets/catalogue-thumbnails/toys-games--toy-cars.jpg'),
  'travel-bags-and-suitcases--duffel-bags': () =>
    require('../../../assets/catalogue-thumbnails/travel-bags-and-suitcases--duffel-bags.jpg'),
  'travel-bags-and-suitcases--suitcases': () =>
    require('../../../assets/catalogue-thumbnails/travel-bags-and-suitcases--suitcases.jpg'),
  'truck-and-heavy-vehicle-parts--truck-body-parts': () =>
    require('../../../assets/catalogue-thumbnails/truck-and-heavy-vehicle-parts--truck-body-parts.jpg'),
  'truck-and-heavy-vehicle-parts--truck-brakes-and-suspension': () =>
    require('../../../assets/catalogue-thumbnails/truck-and-heavy-vehicle-parts--truck-brakes-and-suspension.jpg'),
  'truck-and-heavy-vehicle-parts--truck-engine-parts': () =>
    require('../../../assets/catalogue-thumbnails/truck-and-heavy-vehicle-parts--truck-engine-parts.jpg'),
  'trucks-and-commercial-vehicles--buses': () =>
    require('../../../assets/catalogue-thumbnails/trucks-and-commercial-vehicles--buses.jpg'),
  'trucks-and-commercial-vehicles--tippers': () =>
    require('../../../assets/catalogue-thumbnails/trucks-and-commercial-vehicles--tippers.jpg'),
  'trucks-and-commercial-vehicles--trucks-and-lorries': () =>
    require('../../../assets/catalogue-thumbnails/trucks-and-commercial-vehicles--trucks-and-lorries.jpg'),
  'tv-accessories': () => require('../../../assets/catalogue-thumbnails/tv-accessories.jpg'),
  'tv-accessories--aerials': () => require('../../../assets/catalogue-thumbnails/tv-accessories--aerials.jpg'),
  'tv-accessories--remote-controls': () =>
    require('../../../assets/catalogue-thumbnails/tv-accessories--remote-controls.jpg'),
  'tv-accessories--streaming-devices': () =>
    require('../../../assets/catalogue-thumbnails/tv-accessories--streaming-devices.jpg'),
  'tv-accessories--wall-mounts': () => require('../../../assets/catalogue-thumbnails/tv-accessories--wall-mounts.jpg'),
  'tyres-tubes--bicycle-tyres': () => require('../../../assets/catalogue-thumbnails/tyres-tubes--bicycle-tyres.jpg'),
  'tyres-tubes--car-tyres': () => require('../../../assets/catalogue-thumbnails/tyres-tubes--car-tyres.jpg'),
  'tyres-tubes--motorcycle-tyres': () =>
    require('../../../assets/catalogue-thumbnails/tyres-tubes--motorcycle-tyres.jpg'),
  'tyres-tubes--rims': () => require('../../../assets/catalogue-thumbnails/tyres-tubes--rims.jpg'),
  'tyres-tubes--truck-tyres': () => require('../../../assets/catalogue-thumbnails/tyres-tubes--truck-tyres.jpg'),
  'tyres-tubes--tubes': () => require('../../../assets/catalogue-thumbnails/tyres-tubes--tubes.jpg'),
  'underwear-sleepwear--bras-and-lingerie': () =>
    require('../../../assets/catalogue-thumbnails/underwear-sleepwear--bras-and-lingerie.jpg'),
  'underwear-sleepwear--mens-underwear': () =>
    require('../../../assets/catalogue-thumbnails/underwear-sleepwear--mens-underwear.jpg'),
  'underwear-sleepwear--nightwear': () =>
    require('../../../assets/catalogue-thumbnails/underwear-sleepwear--nightwear.jpg'),
  'underwear-sleepwear--socks-and-stockings': () =>
    require('../../../assets/catalogue-thumbnails/underwear-sleepwear--socks-and-stockings.jpg'),
  // Deeper levels are chained through two-part keys instead of longer ones. From 'vehicles' the
  // next step is 'vehicles--cars', and the step after that is 'cars--saloon-cars', not
  // 'vehicles--cars--saloon-cars'. In the same way 'vehicles--trucks-and-commercial-vehicles'
  // leads on to 'trucks-and-commercial-vehicles--tippers'. A slug that spelled out all three
  // levels would match no key and give undefined.
  vehicles: () => require('../../../assets/catalogue-thumbnails/vehicles.jpg'),
  'vehicles--boats': () => require('../../../assets/catalogue-thumbnails/vehicles--boats.jpg'),
  'vehicles--buses-and-coaches': () => require('../../../assets/catalogue-thumbnails/vehicles--buses-and-coaches.jpg'),
  'vehicles--cars': () => require('../../../assets/catalogue-thumbnails/vehicles--cars.jpg'),
  'vehicles--motorcycles': () => require('../../../assets/catalogue-thumbnails/vehicles--motorcycles.jpg'),
  'vehicles--tractors-and-heavy-equipment': () =>
    require('../../../assets/catalogue-thumbnails/vehicles--tractors-and-heavy-equipment.jpg'),
  'vehicles--trailers': () => require('../../../assets/catalogue-thumbnails/vehicles--trailers.jpg'),
  'vehicles--trucks-and-commercial-vehicles': () =>
    require('../../../assets/catalogue-thumbnails/vehicles--trucks-and-commercial-vehicles.jpg'),
  'vehicles--tuk-tuks-and-three-wheelers': () =>
    require('../../../assets/catalogue-thumbnails/vehicles--tuk-tuks-and-three-wheelers.jpg'),
  'veterinary-supplies--dewormers-and-acaricides': () =>
    require('../../../assets/catalogue-thumbnails/veterinary-supplies--dewormers-and-acaricides.jpg'),
  'veterinary-supplies--veterinary-equipment': () =>
    require('../../../assets/catalogue-thumbnails/veterinary-supplies--veterinary-equipment.jpg'),
  'veterinary-supplies--veterinary-medicines': () =>
    require('../../../assets/catalogue-thumbnails/veterinary-supplies--veterinary-medicines.jpg'),
  'video-games-and-consoles--consoles': () =>
    require('../../../assets/catalogue-thumbnails/video-games-and-consoles--consoles.jpg'),
  'video-games-and-consoles--controllers': () =>
    require('../../../assets/catalogue-thumbnails/video-games-and-consoles--controllers.jpg'),
  'video-games-and-consoles--games': () =>
    require('../../../assets/catalogue-thumbnails/video-games-and-consoles--games.jpg'),
  'video-systems--4-channel-cctv-kits': () =>
    require('../../../assets/catalogue-thumbnails/video-systems--4-channel-cctv-kits.jpg'),
  'video-systems--8-channel-cctv-kits': () =>
    require('../../../assets/catalogue-thumbnails/video-systems--8-channel-cctv-kits.jpg'),
  'video-systems--basic-cctv-cameras': () =>
    require('../../../assets/catalogue-thumbnails/video-systems--basic-cctv-cameras.jpg'),
  'video-systems--digital-video-recorders-dvrs': () =>
    require('../../../assets/catalogue-thumbnails/video-systems--digital-video-recorders-dvrs.jpg'),
  'video-systems--hd-indoor-and-outdoor-cctv-cameras': () =>
    require('../../../assets/catalogue-thumbnails/video-systems--hd-indoor-and-outdoor-cctv-cameras.jpg'),
  'video-systems--network-video-recorders-nvrs': () =>
    require('../../../assets/catalogue-thumbnails/video-systems--network-video-recorders-nvrs.jpg'),
  'video-systems--professional-cctv-systems': () =>
    require('../../../assets/catalogue-thumbnails/video-systems--professional-cctv-systems.jpg'),
  'video-systems--ptz-and-360-security-cameras': () =>
    require('../../../assets/catalogue-thumbnails/video-systems--ptz-and-360-security-cameras.jpg'),
  'video-systems--solar-powered-security-cameras': () =>
    require('../../../assets/catalogue-thumbnails/video-systems--solar-powered-security-cameras.jpg'),
  'video-systems--wi-fi-and-smart-security-cameras': () =>
    require('../../../assets/catalogue-thumbnails/video-systems--wi-fi-and-smart-security-cameras.jpg'),
  'wardrobes-and-cabinets--chests-of-drawers': () =>
    require('../../../assets/catalogue-thumbnails/wardrobes-and-cabinets--chests-of-drawers.jpg'),
  'wardrobes-and-cabinets--kitchen-cabinets': () =>
    require('../../../assets/catalogue-thumbnails/wardrobes-and-cabinets--kitchen-cabinets.jpg'),
  'wardrobes-and-cabinets--shoe-racks': () =>
    require('../../../assets/catalogue-thumbnails/wardrobes-and-cabinets--shoe-racks.jpg'),
  'wardrobes-and-cabinets--wardrobes': () =>
    require('../../../assets/catalogue-thumbnails/wardrobes-and-cabinets--wardrobes.jpg'),
  'washing-machines--clothes-dryers': () =>
    require('../../../assets/catalogue-thumbnails/washing-machines--clothes-dryers.jpg'),
  'washing-machines--front-load-washing-machines': () =>
    require('../../../assets/catalogue-thumbnails/washing-machines--front-load-washing-machines.jpg'),
  'washing-machines--top-load-washing-machines': () =>
    require('../../../assets/catalogue-thumbnails/washing-machines--top-load-washing-machines.jpg'),
  'washing-machines--twin-tub-washing-machines': () =>
    require('../../../assets/catalogue-thumbnails/washing-machines--twin-tub-washing-machines.jpg'),
  'watches--mens-watches': () => require('../../../assets/catalogue-thumbnails/watches--mens-watches.jpg'),
  'watches--womens-watches': () => require('../../../assets/catalogue-thumbnails/watches--womens-watches.jpg'),
  'water-dispensers-and-purifiers--water-dispensers': () =>
    require('../../../assets/catalogue-thumbnails/water-dispensers-and-purifiers--water-dispensers.jpg'),
  'water-dispensers-and-purifiers--water-filters': () =>
    require('../../../assets/catalogue-thumbnails/water-dispensers-and-purifiers--water-filters.jpg'),
  'water-heaters-and-hot-water-systems': () =>
    require('../../../assets/catalogue-thumbnails/water-heaters-and-hot-water-systems.jpg'),
  'water-heaters-and-hot-water-systems--electric-water-heaters-and': () =>
    require('../../../assets/catalogue-thumbnails/water-heaters-and-hot-water-systems--electric-water-heaters-and.jpg'),
  'water-heaters-and-hot-water-systems--solar-water-heaters': () =>
    require('../../../assets/catalogue-thumbnails/water-heaters-and-hot-water-systems--solar-water-heaters.jpg'),
  'wedding-dresses-and-bridal-wear--bridesmaids-dresses': () =>
    require('../../../assets/catalogue-thumbnails/wedding-dresses-and-bridal-wear--bridesmaids-dresses.jpg'),
  'wedding-dresses-and-bridal-wear--changing-dresses': () =>
    require('../../../assets/catalogue-thumbnails/wedding-dresses-and-bridal-wear--changing-dresses.jpg'),
  'wedding-dresses-and-bridal-wear--wedding-gowns': () =>
    require('../../../assets/catalogue-thumbnails/wedding-dresses-and-bridal-wear--wedding-gowns.jpg'),
  'wedding-supplies--decoration-and-flowers': () =>
    require('../../../assets/catalogue-thumbnails/wedding-supplies--decoration-and-flowers.jpg'),
  'wedding-supplies--introduction-ceremony-gifts': () =>
    require('../../../assets/catalogue-thumbnails/wedding-supplies--introduction-ceremony-gifts.jpg'),
  'wedding-supplies--invitation-cards': () =>
    require('../../../assets/catalogue-thumbnails/wedding-supplies--invitation-cards.jpg'),
  'weighing-scales--digital-hanging-scales': () =>
    require('../../../assets/catalogue-thumbnails/weighing-scales--digital-hanging-scales.jpg'),
  'weighing-scales--platform-scales': () =>
    require('../../../assets/catalogue-thumbnails/weighing-scales--platform-scales.jpg'),
  'weighing-scales--shop-scales': () =>
    require('../../../assets/catalogue-thumbnails/weighing-scales--shop-scales.jpg'),
  'wellness--immunity': () => require('../../../assets/catalogue-thumbnails/wellness--immunity.jpg'),
  'wellness--sleep-and-stress': () => require('../../../assets/catalogue-thumbnails/wellness--sleep-and-stress.jpg'),
  'wellness--weight-management': () => require('../../../assets/catalogue-thumbnails/wellness--weight-management.jpg'),
  'wigs-and-braids--braids': () => require('../../../assets/catalogue-thumbnails/wigs-and-braids--braids.jpg'),
  'wigs-and-braids--weaves-and-extensions': () =>
    require('../../../assets/catalogue-thumbnails/wigs-and-braids--weaves-and-extensions.jpg'),
  'wigs-and-braids--wigs': () => require('../../../assets/catalogue-thumbnails/wigs-and-braids--wigs.jpg'),
  'womens-clothing--blouses-and-shirts': () =>
    require('../../../assets/catalogue-thumbnails/womens-clothing--blouses-and-shirts.jpg'),
  'womens-clothing--dresses-and-gowns': () =>
    require('../../../assets/catalogue-thumbnails/womens-clothing--dresses-and-gowns.jpg'),
  'womens-clothing--gomesis': () => require('../../../assets/catalogue-thumbnails/womens-clothing--gomesis.jpg'),
  'womens-clothing--hijabs-and-abayas': () =>
    require('../../../assets/catalogue-thumbnails/womens-clothing--hijabs-and-abayas.jpg'),
  'womens-clothing--jackets-and-coats': () =>
    require('../../../assets/catalogue-thumbnails/womens-clothing--jackets-and-coats.jpg'),
  'womens-clothing--jeans': () => require('../../../assets/catalogue-thumbnails/womens-clothing--jeans.jpg'),
  'womens-clothing--jumpsuits': () => require('../../../assets/catalogue-thumbnails/womens-clothing--jumpsuits.jpg'),
  'womens-clothing--skirts': () => require('../../../assets/catalogue-thumbnails/womens-clothing--skirts.jpg'),
  'womens-clothing--sweaters-and-knitwear': () =>
    require('../../../assets/catalogue-thumbnails/womens-clothing--sweaters-and-knitwear.jpg'),
  'womens-clothing--tops-and-t-shirts': () =>
    require('../../../assets/catalogue-thumbnails/womens-clothing--tops-and-t-shirts.jpg'),
  'womens-clothing--trousers-and-pants': () =>
    require('../../../assets/catalogue-thumbnails/womens-clothing--trousers-and-pants.jpg'),
  'womens-shoes--boots': () => require('../../../assets/catalogue-thumbnails/womens-shoes--boots.jpg'),
  'womens-shoes--flats': () => require('../../../assets/catalogue-thumbnails/womens-shoes--flats.jpg'),
  'womens-shoes--heels': () => require('../../../assets/catalogue-thumbnails/womens-shoes--heels.jpg'),
  'womens-shoes--sandals': () => require('../../../assets/catalogue-thumbnails/womens-shoes--sandals.jpg'),
  'womens-shoes--sneakers': () => require('../../../assets/catalogue-thumbnails/womens-shoes--sneakers.jpg'),
  'workwear-and-uniforms--chef-and-hotel-uniforms': () =>
    require('../../../assets/catalogue-thumbnails/workwear-and-uniforms--chef-and-hotel-uniforms.jpg'),
  'workwear-and-uniforms--medical-scrubs-and-coats': () =>
    require('../../../assets/catalogue-thumbnails/workwear-and-uniforms--medical-scrubs-and-coats.jpg'),
  'workwear-and-uniforms--overalls': () =>
    require('../../../assets/catalogue-thumbnails/workwear-and-uniforms--overalls.jpg'),
  'workwear-and-uniforms--security-uniforms': () =>
    require('../../../assets/catalogue-thumbnails/workwear-and-uniforms--security-uniforms.jpg'),
};
