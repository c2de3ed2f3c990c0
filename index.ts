import '@/modules/navigation/lib/choose-opening-tab';
import '@/modules/launch/lib/start-router';
